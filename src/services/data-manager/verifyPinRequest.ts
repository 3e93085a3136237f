import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ProfileRequest } from './profileRequest';

/** The reply's status says whether the PIN is right. */
export const verifyPinRequest = ({ accessToken, url, pin }: ProfileRequest & { pin: string }) =>
  httpClient.post(url, { pin1: pin }, { headers: bearer(accessToken) });
