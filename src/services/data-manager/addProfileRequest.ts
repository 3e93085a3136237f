import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ProfileData, ProfileRequest } from './profileRequest';

export const addProfileRequest = ({
  accessToken,
  url,
  profileData,
  clientRef,
}: ProfileRequest & { profileData: ProfileData; clientRef: string }) =>
  httpClient.post<{ profileId: string }>(url, { ...profileData, clientRef }, { headers: bearer(accessToken) });
