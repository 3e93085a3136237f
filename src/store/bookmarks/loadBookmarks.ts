import { warn } from 'src/platform/logger';
import { allEpisodes } from 'src/services/content/seasons';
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
import { selectPlayerConfig } from '../player/selectors';
import { selectActiveProfile } from '../profiles/selectors';
import { selectAccessToken, selectUserData } from '../user/selectors';
import { setBookmarks } from './actions';
import { isTitleListed, itemIdOf, unsavedPlaces, withUnsaved } from './places';
import { selectBookmarks } from './selectors';

/**
 * The time between saving a position and loading the list again. The back end adds a new position to its list only a
 * moment after it was saved.
 */
const SAVED_AFTER_MS = 200;

/**
 * Returns the URL, token and profile for requests about play positions, or undefined for a guest, who has no positions.
 */
export function bookmarkAccess(): BookmarkRequest | undefined {
  const state = store.getState();
  const url = selectBookmarkURL(state);
  const accessToken = selectAccessToken(state);
  return url && accessToken ? { url, accessToken, profileId: selectActiveProfile(state)?.id } : undefined;
}

/**
 * Identifies whose play positions are in the store. The access token is not part of it, because it changes with every
 * refresh.
 */
function owner() {
  const state = store.getState();
  return `${selectUserData(state)?.userId} ${selectActiveProfile(state)?.id}`;
}

const knownPlaces = () => selectBookmarks(store.getState());

/** Puts the play positions into the store, and stores them on the device for the next start. */
function changePlaces(bookmarks: KeptBookmark[]) {
  store.dispatch(setBookmarks({ bookmarks }));
  void keepReply('places', bookmarks, selectActiveProfile(store.getState())?.id);
}

/**
 * Loads the active profile's play positions into the store, and sends the back end those that could not be saved
 * before. Until the back end answers, the positions that are stored on the device are used. Never rejects: after a
 * failure, the back end is asked again later.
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

/** Saves a play position. The store contains it at once. If the back end can't save it now, it is sent again later. */
export async function saveBookmark(data: BookmarkToSave): Promise<void> {
  const access = bookmarkAccess();
  if (!access) return;
  const { currentPosition, assetId, airingId } = data;
  const ids = allEpisodes(selectPlayerConfig(store.getState()).seasonsData?.seasons).map(({ id = '' }) => id);
  const episodes = ids.includes(assetId ?? airingId ?? '') ? ids : undefined;
  const place = { currentPosition, assetId, airingId, lastWatchedTime: Date.now(), unsaved: data, episodes };
  const known = knownPlaces() ?? {};
  changePlaces([...Object.values(known), { ...place, wasListed: isTitleListed(place, known) }]);
  await send(place, access, false);
}

/** Positions are sent one after another, because the back end keeps the one that arrives last. */
let lastSending: Promise<void> = Promise.resolve();

function send(place: KeptBookmark, access: BookmarkRequest, isAnswering: boolean): Promise<void> {
  lastSending = lastSending.then(async () => {
    // Don't send a position that a newer one has replaced. If another profile is active now, the position is sent when
    // its own profile is active again.
    if (!place.unsaved || !isStillUnsaved(place)) return;
    try {
      await setStreamBookmarkRequest({ ...access, data: place.unsaved });
    } catch (error) {
      warn('saveBookmark', failureFacts(error));
      // A position that the service refuses while it answers other requests is not sent again. It would be refused
      // every time, perhaps because the title no longer exists. After any other failure it is sent again later.
      if (!isAnswering || !isRefusal(error)) {
        askAgainLater('places', loadBookmarks);
        return;
      }
    }
    if (isStillUnsaved(place)) markSaved(place);
    // Load the list again, even if the player has closed: the tiles on the page behind it show the new position.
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

/** These statuses are about the session, a timeout or too many requests. The same position may be accepted later. */
const PASSING_REFUSALS = [401, 403, 408, 429];

function isRefusal(error: unknown): boolean {
  const { status = 0 } = (isApiError(error) && error.response) || {};
  return status >= 400 && status < 500 && !PASSING_REFUSALS.includes(status);
}

/** Removes a title's play position from the store and the device. Call this after the back end has deleted it. */
export function forgetBookmark(id: string) {
  const known = knownPlaces();
  if (known?.[id]) changePlaces(Object.values(known).filter((place) => itemIdOf(place) !== id));
}
