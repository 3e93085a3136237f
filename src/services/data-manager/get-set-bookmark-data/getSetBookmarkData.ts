import type { Bookmark } from 'src/services/content/types';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { refuseText } from 'src/services/http/refuseText';

export interface BookmarkRequest {
  accessToken: string;
  /** The bookmark route. */
  url: string;
  profileId?: string;
}

/** A play position to save. The session's id is fresh for every write. */
export interface BookmarkToSave {
  currentPosition: number;
  assetId?: string;
  airingId?: string;
  sessionId: string;
  deviceId: string;
}

export async function getStreamBookmarkRequest({ accessToken, url, profileId }: BookmarkRequest) {
  const response = await httpClient.get<{ items?: Bookmark[] } | undefined>(url, {
    headers: bearer(accessToken),
    params: { profileId: profileId || undefined },
  });
  refuseText(response.data);
  return response;
}

export const setStreamBookmarkRequest = ({
  accessToken,
  data,
  url,
  profileId,
}: BookmarkRequest & { data: BookmarkToSave }) =>
  httpClient.post(url, { ...data, ...(profileId && { profileId }) }, { headers: bearer(accessToken) });
