import { warn } from 'src/platform/logger';
import { type BookmarkToSave, type KeptBookmark, readKeptBookmarks } from 'src/services/content/types';
import {
  type BookmarkRequest,
  getStreamBookmarkRequest,
  setStreamBookmarkRequest,
} from 'src/services/data-manager/bookmarks';
import { isApiError } from 'src/services/http/ApiError';
import { failureFacts } from 'src/services/http/failureFacts';
import { askAgainLater } from 'src/services/lastReplies/askAgainLater';
import { keepReply, lastReply } from 'src/services/lastReplies/lastReplies';
import { required } from 'src/services/records/required';
import { selectBookmarkURL } from '../config/routeSelectors';
import { store } from '../core/store';
import { selectActiveProfile } from '../profiles/selectors';
import { selectAccessToken, selectUserData } from '../user/selectors';
import { setBookmarks } from './actions';
import { itemIdOf, unsavedPlaces, withUnsaved } from './places';
import { selectBookmarks } from './selectors';

/** The back end lists a saved position only a moment later. */
const SAVED_AFTER_MS = 200;

/** How to ask for the active profile's play positions. Nothing for a guest, who has none. */
export function bookmarkAccess(): BookmarkRequest | undefined {
  const state = store.getState();
  const url = selectBookmarkURL(state);
  const accessToken = selectAccessToken(state);
  return url && accessToken ? { url, accessToken, profileId: selectActiveProfile(state)?.id } : undefined;
}

/** A refreshed token changes nobody's positions: user and profile do. */
function owner() {
  const state = store.getState();
  return `${selectUserData(state)?.userId} ${selectActiveProfile(state)?.id}`;
}

const knownPlaces = () => selectBookmarks(store.getState());

/** Into the store, and for the next start on the device. */
function changePlaces(bookmarks: KeptBookmark[]) {
  store.dispatch(setBookmarks({ bookmarks }));
  void keepReply('places', bookmarks, selectActiveProfile(store.getState())?.id);
}

/**
 * Reads the active profile's play positions into the store, and tells the back end those that it could not be told before.
 * Until it answers, what the device keeps serves. Never fails: the back end is asked again later.
 */
export async function loadBookmarks(): Promise<void> {
  const access = bookmarkAccess();
  if (!access) return;
  const askedFor = owner();
  try {
    if (!knownPlaces()) {
      const kept = await lastReply('places', readKeptBookmarks, access.profileId);
      if (kept && owner() === askedFor && !knownPlaces()) store.dispatch(setBookmarks({ bookmarks: kept }));
    }
    const { items } = required((await getStreamBookmarkRequest(access)).data, 'list of play positions');
    if (owner() !== askedFor) return;
    changePlaces(withUnsaved(items, knownPlaces()));
  } catch (error) {
    console.warn('useBookmarkDataManager error', failureFacts(error));
    if (owner() === askedFor) askAgainLater('places', loadBookmarks);
    return;
  }
  for (const place of unsavedPlaces(knownPlaces())) void send(place, access, true);
}

/** The new position holds at once, and is told to the back end later if that fails now. */
export async function saveBookmark(data: BookmarkToSave): Promise<void> {
  const access = bookmarkAccess();
  if (!access) return;
  const { currentPosition, assetId, airingId } = data;
  const place = { currentPosition, assetId, airingId, lastWatchedTime: Date.now(), unsaved: data };
  changePlaces([...Object.values(knownPlaces() ?? {}), place]);
  await send(place, access, false);
}

/** One after another: of two positions in one title the back end keeps the one that arrives last. */
let lastSending: Promise<void> = Promise.resolve();

function send(place: KeptBookmark, access: BookmarkRequest, isAnswering: boolean): Promise<void> {
  lastSending = lastSending.then(async () => {
    // A newer position has taken its place, or another profile is active, whose turn will come again.
    if (!place.unsaved || !isStillUnsaved(place)) return;
    try {
      await setStreamBookmarkRequest({ ...access, data: place.unsaved });
    } catch (error) {
      warn('saveBookmark', failureFacts(error));
      // What a service refuses that otherwise answers would be refused for ever: the title may be gone.
      if (!isAnswering || !isRefusal(error)) {
        askAgainLater('places', loadBookmarks);
        return;
      }
    }
    if (isStillUnsaved(place)) markSaved(place);
    // Goes on when the player that saved is gone: the tiles behind it show the new position.
    setTimeout(loadBookmarks, SAVED_AFTER_MS);
  });
  return lastSending;
}

const isStillUnsaved = (place: KeptBookmark) =>
  knownPlaces()?.[itemIdOf(place)]?.unsaved?.sessionId === place.unsaved?.sessionId;

const markSaved = (saved: KeptBookmark) =>
  changePlaces(
    Object.values(knownPlaces() ?? {}).map((place) =>
      itemIdOf(place) === itemIdOf(saved) ? { ...place, unsaved: undefined } : place,
    ),
  );

/** These tell of the session, or of too many requests, and not of the position. */
const PASSING_REFUSALS = [401, 403, 408, 429];

function isRefusal(error: unknown): boolean {
  const { status = 0 } = (isApiError(error) && error.response) || {};
  return status >= 400 && status < 500 && !PASSING_REFUSALS.includes(status);
}

/** For a title that the viewer has taken out of the list of those to go on with. */
export function forgetBookmark(id: string) {
  const known = knownPlaces();
  if (known?.[id]) changePlaces(Object.values(known).filter((place) => itemIdOf(place) !== id));
}
