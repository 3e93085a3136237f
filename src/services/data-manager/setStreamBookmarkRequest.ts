import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { BookmarkRequest } from './bookmarkRequest';

/** A play position to save. The session's id is fresh for every write. */
export interface BookmarkToSave {
  currentPosition: number;
  assetId?: string;
  airingId?: string;
  sessionId: string;
  deviceId: string;
}

export const setStreamBookmarkRequest = ({
  accessToken,
  data,
  url,
  profileId,
}: BookmarkRequest & { data: BookmarkToSave }) =>
  httpClient.post(url, { ...data, ...(profileId && { profileId }) }, { headers: bearer(accessToken) });
