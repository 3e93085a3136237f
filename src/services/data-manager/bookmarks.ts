import type { ItemBookmarkIdType } from 'src/services/content/enumerations';
import { type BookmarkToSave, readBookmarks } from 'src/services/content/types';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { readResponse } from 'src/services/http/readResponse';

export interface BookmarkRequest {
  accessToken: string;
  /** The bookmark route. */
  url: string;
  profileId?: string;
}

/**
 * The response has no `data` if the back end sent the description of an error. This must not count as an empty list: all
 * films would then start from the beginning.
 */
export const getStreamBookmarkRequest = ({ accessToken, url, profileId }: BookmarkRequest) =>
  readResponse(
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
