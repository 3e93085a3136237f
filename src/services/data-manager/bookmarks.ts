import type { ItemBookmarkIdType } from 'src/services/content/enumerations';
import { type BookmarkToSave, readBookmarks } from 'src/services/content/types';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { readReply } from 'src/services/http/readReply';

export interface BookmarkRequest {
  accessToken: string;
  /** The bookmark route. */
  url: string;
  profileId?: string;
}

/** The reply has no data when it is no list: that is no answer, and an empty list would make every film begin anew. */
export const getStreamBookmarkRequest = ({ accessToken, url, profileId }: BookmarkRequest) =>
  readReply(
    httpClient.get(url, { headers: bearer(accessToken), params: { profileId: profileId || undefined } }),
    readBookmarks,
  );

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
