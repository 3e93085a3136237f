import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ProfileRequest } from './profileRequest';

export const activateProfileRequest = ({ accessToken, url }: ProfileRequest) =>
  httpClient.put(url, undefined, { headers: bearer(accessToken) });
