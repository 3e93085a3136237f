import type { Bookmark } from 'src/services/content/types';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { refuseText } from 'src/services/http/refuseText';
import type { BookmarkRequest } from './bookmarkRequest';

export async function getStreamBookmarkRequest({ accessToken, url, profileId }: BookmarkRequest) {
  const response = await httpClient.get<{ items?: Bookmark[] } | undefined>(url, {
    headers: bearer(accessToken),
    params: { profileId: profileId || undefined },
  });
  refuseText(response.data);
  return response;
}
