/**
 * These functions send requests early, while the start-up is still waiting for something else. They only request what
 * the start-up will certainly need soon.
 */

import { editorialPicture } from 'src/components/gallery/editorialPicture';
import { isGallery } from 'src/components/gallery/isGallery';
import { fetchGallery } from 'src/components/gallery/useGalleryDataManager';
import { firstRequest, selectRowPageSize } from 'src/components/rows/engine/firstRequest';
import { sourcesOf } from 'src/components/rows/engine/sourcesOf';
import { prefetchImage } from 'src/platform/image/prefetchImage';
import { isTablet } from 'src/platform/screen/scaling';
import { getStreamBookmarkRequest } from 'src/services/data-manager/bookmarks';
import { getConsentsRequest } from 'src/services/data-manager/consents';
import { getProfilesRequest } from 'src/services/data-manager/profiles';
import { prefetch } from 'src/services/http/prefetch';
import { requestSegments } from 'src/store/config/loadSegments';
import { selectBookmarkURL, selectGetProfilesURL, selectUserConsentsUrl } from 'src/store/config/routeSelectors';
import { selectMainMenuPagesConfig } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectAccessToken, selectLanguage } from 'src/store/user/selectors';
import { readBootstrapInputs } from './bootstrapInputs';

/** Requests the consents, the profiles and the user's segments. */
export function prefetchAccount(state: StoreState) {
  const { session, isSessionExpired } = readBootstrapInputs(state, Date.now());
  if (!session || isSessionExpired) return;
  const accessToken = selectAccessToken(state);
  const consentsUrl = selectUserConsentsUrl(state);
  const profilesUrl = selectGetProfilesURL(state);
  prefetch(() => {
    if (consentsUrl) void getConsentsRequest({ url: consentsUrl, accessToken, language: selectLanguage(state) });
    if (profilesUrl) void getProfilesRequest({ url: profilesUrl, accessToken });
    void requestSegments(state);
  });
}

/** Requests the bookmarks of a profile. The profile doesn't have to be active yet. */
export function prefetchBookmarks(state: StoreState, profileId: string) {
  const url = selectBookmarkURL(state);
  const accessToken = selectAccessToken(state);
  if (url && accessToken) prefetch(() => void getStreamBookmarkRequest({ url, accessToken, profileId }));
}

/** Requests the large pictures at the top of the first page, unless the user has to choose a profile first. */
export function prefetchFirstGallery(state: StoreState) {
  if (selectAccessToken(state) && !selectActiveProfile(state)) return;
  const gallery = selectMainMenuPagesConfig(state)[0]?.config.modules.find(isGallery);
  if (!gallery) return;
  const request = firstRequest(gallery, selectRowPageSize(state));
  if (request) prefetch(() => void fetchGallery(state, request));
  // If the gallery opens with a configured item, its picture is already known. Tablets show another one.
  const item = sourcesOf(gallery)[0]?.editorialItem;
  const picture = item && !isTablet && editorialPicture(item);
  if (picture) prefetchImage(picture);
}
