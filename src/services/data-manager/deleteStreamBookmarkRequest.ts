import type { ItemBookmarkIdType } from 'src/services/content/enumerations';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { BookmarkRequest } from './bookmarkRequest';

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
