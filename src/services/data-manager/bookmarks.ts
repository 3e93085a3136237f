import type { ItemBookmarkIdType } from 'src/services/content/enumerations';
import { readBookmarks } from 'src/services/content/types';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { readReply } from 'src/services/http/readReply';

export interface BookmarkRequest {
  accessToken: string;
  /** The bookmark route. */
  url: string;
  profileId?: string;
}

export const getStreamBookmarkRequest = ({ accessToken, url, profileId }: BookmarkRequest) =>
  readReply(
    httpClient.get(url, { headers: bearer(accessToken), params: { profileId: profileId || undefined } }),
    readBookmarks,
  );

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

/** Answers with status 204 once the bookmark is gone. */
export const deleteStreamBookmarkRequest = ({
  accessToken,
  id,
  type,
  url,
  profileId,
}: BookmarkRequest & { id: string; type: ItemBookmarkIdType }) =>
  httpClient.delete(`${url}/${type}/${encodeURIComponent(id)}`, {
    headers: bearer(accessToken),
    params: { profileId: profileId || undefined },
  });
