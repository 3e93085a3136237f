import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { readReply } from 'src/services/http/readReply';
import { record, text } from 'src/services/records/readers';
import type { ProfileData, ProfileRequest } from './profileRequest';

const readCreated = record({ profileId: text });

export const addProfileRequest = ({
  accessToken,
  url,
  profileData,
  clientRef,
}: ProfileRequest & { profileData: ProfileData; clientRef: string }) =>
  readReply(httpClient.post(url, { ...profileData, clientRef }, { headers: bearer(accessToken) }), readCreated);
