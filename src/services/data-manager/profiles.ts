import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { queued } from 'src/services/http/queued';
import { readResponse } from 'src/services/http/readResponse';
import { type ProfileData, readProfile } from 'src/services/profiles/profileTypes';
import { flag, listOf, record, text, withDefault } from 'src/services/records/readers';
import { required } from 'src/services/records/required';
import { networkFirst } from 'src/services/responseCache/responseCache';

export interface ProfileRequest {
  accessToken: string;
  url: string;
}

const readProfiles = record({ profiles: listOf(readProfile), initialized: withDefault(flag, false) }, 'profiles');

export const getProfilesRequest = ({ accessToken, url }: ProfileRequest) =>
  readResponse(httpClient.get(url, { headers: bearer(accessToken) }), (data) =>
    required(readProfiles(data), 'list of profiles'),
  );

/**
 * The account's profiles. While the service fails, this is the last known list, including the viewer's changes since
 * then.
 */
export const getProfileList = (request: ProfileRequest) =>
  networkFirst({
    service: 'profiles',
    request: async () => (await getProfilesRequest(request)).data,
    read: readProfiles,
    isUrgent: true,
  });

export const initializeProfileRequest = ({ accessToken, url }: ProfileRequest) =>
  httpClient.put(url, undefined, { headers: bearer(accessToken) });

const readCreated = record({ profileId: text });

export const addProfileRequest = ({
  accessToken,
  url,
  profileData,
  clientRef,
}: ProfileRequest & { profileData: ProfileData; clientRef: string }) =>
  readResponse(
    httpClient.post(url, { ...profileData, clientRef }, { headers: bearer(accessToken), needsRecord: true }),
    readCreated,
  );

export const updateProfileRequest = queued(
  ({ accessToken, url, profileData }: ProfileRequest & { profileData: ProfileData }) =>
    httpClient.put(url, profileData, { headers: bearer(accessToken) }),
);

export const deleteProfileRequest = ({ accessToken, url }: ProfileRequest) =>
  httpClient.delete(url, { headers: bearer(accessToken) });

export const activateProfileRequest = queued(({ accessToken, url }: ProfileRequest) =>
  httpClient.put(url, undefined, { headers: bearer(accessToken) }),
);

/** The response's status says whether the PIN is right. */
export const verifyPinRequest = ({ accessToken, url, pin }: ProfileRequest & { pin: string }) =>
  httpClient.post(url, { pin1: pin }, { headers: bearer(accessToken) });
