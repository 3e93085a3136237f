/**
 * The one place that says what is loaded again when the viewer returns to the client, and how old it may be by then.
 * People keep the client in memory for weeks, so whatever is loaded only at a start grows old.
 */
import { refetchProfileList } from 'src/components/profiles/profileList';
import { isOutdated, noteRequest } from 'src/services/refresh/requestTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { loadBookmarks } from 'src/store/bookmarks/loadBookmarks';
import { store } from 'src/store/core/store';
import { getChannelsStripe, getPurchasedContent } from 'src/store/stripe/actions';
import { CHANNEL_LIST } from 'src/store/stripe/channelList';
import { getPartnerStatus, getUserConsents } from 'src/store/user/actions';
import { selectIfHasViewer, selectIfSignedIn } from 'src/store/user/selectors';

interface Refreshed {
  maxAgeMs: number;
  load: () => unknown;
}

/**
 * For what the viewer can change on another device or on a web page. Nothing is requested more often, so that a phone
 * that is unlocked again and again sends few requests.
 */
export const PERSONAL_MAX_AGE_MS = TimeUnit.MINUTES.toMillis(1);
/** For what only the operator changes. */
export const SHARED_MAX_AGE_MS = TimeUnit.HOURS.toMillis(1);

/**
 * Other parts of the client load some of this, too. They call `noteRequest` with its name, so that it isn't requested
 * again right after that. Rows and galleries aren't listed here: they refresh themselves while their page is visible,
 * after the same times (`useRefreshOnFocus`).
 */
const refreshedData: Readonly<Record<string, Refreshed>> = {
  profiles: { maxAgeMs: PERSONAL_MAX_AGE_MS, load: () => refetchProfileList(store) },
  bookmarks: { maxAgeMs: PERSONAL_MAX_AGE_MS, load: loadBookmarks },
  purchases: { maxAgeMs: PERSONAL_MAX_AGE_MS, load: () => store.dispatch(getPurchasedContent()) },
  partnerStatus: { maxAgeMs: PERSONAL_MAX_AGE_MS, load: () => store.dispatch(getPartnerStatus({ silently: true })) },
  consents: {
    maxAgeMs: PERSONAL_MAX_AGE_MS,
    load: () => selectIfSignedIn(store.getState()) && store.dispatch(getUserConsents({ silently: true })),
  },
  channels: { maxAgeMs: SHARED_MAX_AGE_MS, load: () => store.dispatch(getChannelsStripe(CHANNEL_LIST)) },
};

/**
 * Loads everything again that is too old, and resolves when the profiles are there. If a request fails, its last
 * response stays.
 */
export async function refreshOutdatedData(): Promise<void> {
  const outdated = Object.entries(refreshedData).filter(([name, { maxAgeMs }]) => isOutdated(name, maxAgeMs));
  for (const [name, { load }] of outdated) {
    // Before the sign-on, there is no viewer for whom anything could be loaded. The viewer may also sign out while the
    // profiles load.
    if (!selectIfHasViewer(store.getState())) return;
    noteRequest(name);
    const loading = load();
    // The profiles go first, because a new age limit changes what the other requests ask for. And if the session's
    // token has expired, only this request is refused: the others already have the new one.
    if (name === 'profiles') await loading;
  }
}
