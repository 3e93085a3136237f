import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { ProfileRequest } from './profileRequest';

export const getProfilesRequest = ({ accessToken, url }: ProfileRequest) =>
  httpClient.get<{ profiles: Profile[]; initialized: boolean }>(url, { headers: bearer(accessToken) });
