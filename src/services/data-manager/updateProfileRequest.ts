import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ProfileData, ProfileRequest } from './profileRequest';

export const updateProfileRequest = ({
  accessToken,
  url,
  profileData,
}: ProfileRequest & { profileData: ProfileData }) => httpClient.put(url, profileData, { headers: bearer(accessToken) });
