import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ProfileRequest } from './profileRequest';

export const deleteProfileRequest = ({ accessToken, url }: ProfileRequest) =>
  httpClient.delete(url, { headers: bearer(accessToken) });
