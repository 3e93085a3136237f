import type { Bookmark } from 'src/services/content/types';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { BookmarkRequest } from './bookmarkRequest';

export const getStreamBookmarkRequest = ({ accessToken, url, profileId }: BookmarkRequest) =>
  httpClient.get<{ items?: Bookmark[] } | undefined>(url, {
    headers: bearer(accessToken),
    params: { profileId: profileId || undefined },
  });
