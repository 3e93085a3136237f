import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { readReply } from 'src/services/http/readReply';
import { readProfile } from 'src/services/profiles/profileTypes';
import { flag, listOf, or, record } from 'src/services/records/readers';
import { required } from 'src/services/records/required';
import type { ProfileRequest } from './profileRequest';

const readProfiles = record({ profiles: listOf(readProfile), initialized: or(flag, false) }, 'profiles');

export const getProfilesRequest = ({ accessToken, url }: ProfileRequest) =>
  readReply(httpClient.get(url, { headers: bearer(accessToken) }), (data) =>
    required(readProfiles(data), 'list of profiles'),
  );
