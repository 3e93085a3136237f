import { ENV_CONFIG } from 'src/environments/envConfig';
import { getSegmentationConfig, readSegments, type Segments } from 'src/services/data-manager/segments';
import { theSession } from 'src/services/http/session';
import { askAgainLater } from 'src/services/lastReplies/askAgainLater';
import { freshOrLast } from 'src/services/lastReplies/lastReplies';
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
 * The user's audience segments, which decide on some pages and rows. While their service fails, the configuration is
 * shown for the user's last segments, or for none: without it there would be no television at all.
 */
export async function loadSegments(state: StoreState, isGuest: boolean): Promise<Segments> {
  // While a user signs out, the guest's configuration is loaded with the user's token still in the store.
  if (isGuest || !selectAccessToken(state)) return noSegments;
  const viewer = theSession().getViewer();
  const reply = requestSegments(state);
  const { value: shownFor, isFresh } = await freshOrLast({
    service: 'segments',
    ask: () => reply,
    read: readSegments,
    isUrgent: true,
    otherwise: noSegments,
  });
  if (isFresh) return shownFor;

  const showFor = (segments?: Segments) => {
    const isSame = !segments || keepUnchanged(shownFor, segments) === shownFor;
    if (isSame || theSession().getViewer() !== viewer) return;
    // A second load would end the first, and whoever waits for that one would wait for ever.
    if (selectIfConfigRequestPending(store.getState())) askAgainLater('segments', () => showFor(segments));
    else store.dispatch(getConfig({ isGuest, applyNewConditions: true }));
  };
  askAgainLater('segments', async () => showFor(await loadSegments(store.getState(), isGuest)));
  // It may only be late.
  reply.then(showFor, () => {});
  return shownFor;
}
