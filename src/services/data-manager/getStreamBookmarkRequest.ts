import { readBookmarks } from 'src/services/content/types';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { readReply } from 'src/services/http/readReply';
import type { BookmarkRequest } from './bookmarkRequest';

export const getStreamBookmarkRequest = ({ accessToken, url, profileId }: BookmarkRequest) =>
  readReply(
    httpClient.get(url, { headers: bearer(accessToken), params: { profileId: profileId || undefined } }),
    readBookmarks,
  );
