import { ENV_CONFIG } from 'src/environments/envConfig';
import { getSegmentationConfig, readSegments, type Segments } from 'src/services/data-manager/segments';
import { getSession } from 'src/services/http/session';
import { networkFirst } from 'src/services/responseCache/responseCache';
import { retryEveryMinute, retryLater } from 'src/services/responseCache/retryLater';
import { keepUnchanged } from '../core/keepUnchanged';
import { store } from '../core/store';
import type { StoreState } from '../state';
import { selectAccessToken, selectUserEntitlementTag, selectUserSelectedEnv } from '../user/selectors';
import { getConfig } from './actions';
import { selectIfConfigRequestPending } from './selectors';

const SEGMENTATION_URL = '/user/segmentation';
const noSegments: Segments = { SUBSCRIBED: [], CONTENTDOMAIN: [] };

export const requestSegments = (state: StoreState) =>
  getSegmentationConfig({
    url: ENV_CONFIG(selectUserSelectedEnv(state)).BASE_URL + SEGMENTATION_URL,
    accessToken: selectAccessToken(state),
    entitlementTag: selectUserEntitlementTag(state),
  });

/**
 * Loads the user's audience segments, which decide whether some pages and rows are visible. While their service fails,
 * the user's last known segments are used, or none. A failure here must not keep the configuration from loading,
 * because the client can't show anything without one.
 */
export async function loadSegments(state: StoreState, isGuest: boolean): Promise<Segments> {
  // The token alone doesn't tell whether the viewer is a guest: during a sign-out, the guest's configuration loads
  // while the user's token is still in the store.
  if (isGuest || !selectAccessToken(state)) return noSegments;
  const viewer = getSession().getViewer();
  const { value: shownFor, slowResponse } = await networkFirst({
    service: 'segments',
    request: () => requestSegments(state),
    read: readSegments,
    isUrgent: true,
    fallback: noSegments,
  });

  const showFor = (segments: Segments) => {
    const isSame = keepUnchanged(shownFor, segments) === shownFor;
    if (isSame || getSession().getViewer() !== viewer) return;
    // A second load would cancel the one that is running, which may bring a newer configuration.
    if (selectIfConfigRequestPending(store.getState())) retryEveryMinute('segments', () => showFor(segments));
    else store.dispatch(getConfig({ isGuest, applyNewConditions: true }));
  };
  const loadAgain = async () => showFor(await loadSegments(store.getState(), isGuest));
  void slowResponse?.then((segments) => (segments ? showFor(segments) : retryLater('segments', loadAgain)));
  return shownFor;
}
