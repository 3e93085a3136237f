import { warn } from 'src/platform/logger';
import { allEpisodes } from 'src/services/content/seasons';
import { type BookmarkToSave, readStoredBookmarks, type StoredBookmark } from 'src/services/content/types';
import {
  type BookmarkRequest,
  getStreamBookmarkRequest,
  setStreamBookmarkRequest,
} from 'src/services/data-manager/bookmarks';
import { isApiError, isFinalRefusal } from 'src/services/http/ApiError';
import { loggableError } from 'src/services/http/loggableError';
import { createResponseOrder } from 'src/services/http/responseOrder';
import { required } from 'src/services/records/required';
import { noteRequest } from 'src/services/refresh/requestTimes';
import { cacheResponse, getCachedResponse } from 'src/services/responseCache/responseCache';
import { retryLater } from 'src/services/responseCache/retryLater';
import { withTimeout } from 'src/services/time/withTimeout';
import { selectBookmarkURL } from '../config/routeSelectors';
import { store } from '../core/store';
import { selectPlayerConfig } from '../player/selectors';
import { selectActiveProfile } from '../profiles/selectors';
import { selectAccessToken, selectUserData } from '../user/selectors';
import { setBookmarks } from './actions';
import { selectBookmarks } from './selectors';
import { isTitleListed, itemIdOf, unsavedBookmarks, withUnsaved } from './unsavedBookmarks';

/**
 * The time between saving a bookmark and loading the list again. The back end adds a new bookmark to its list only a
 * moment after it was saved.
 */
const REFETCH_AFTER_MS = 200;

/** Returns the URL, token and profile for requests about bookmarks, or undefined for a guest, who has none. */
export function getBookmarkRequest(): BookmarkRequest | undefined {
  const state = store.getState();
  const url = selectBookmarkURL(state);
  const accessToken = selectAccessToken(state);
  return url && accessToken ? { url, accessToken, profileId: selectActiveProfile(state)?.id } : undefined;
}

/**
 * Identifies whose bookmarks are in the store. The access token is not part of it, because it changes with every
 * refresh.
 */
function ownerKey() {
  const state = store.getState();
  return `${selectUserData(state)?.userId} ${selectActiveProfile(state)?.id}`;
}

const currentBookmarks = () => selectBookmarks(store.getState());

const responses = createResponseOrder();

/** Puts the bookmarks into the store, and stores them on the device for the next start. */
function updateBookmarks(bookmarks: StoredBookmark[]) {
  store.dispatch(setBookmarks({ bookmarks }));
  void cacheResponse('places', bookmarks, selectActiveProfile(store.getState())?.id);
}

/**
 * Loads the active profile's bookmarks into the store, and sends the back end those that could not be saved before.
 * Until the back end responds, the bookmarks that are stored on the device are used. Never rejects: after a failure,
 * the request is repeated later.
 */
export async function loadBookmarks(): Promise<void> {
  const access = getBookmarkRequest();
  if (!access) return;
  noteRequest('bookmarks');
  const requestedFor = ownerKey();
  try {
    if (!currentBookmarks()) {
      const cached = await getCachedResponse('places', readStoredBookmarks, access.profileId);
      if (cached && ownerKey() === requestedFor && !currentBookmarks())
        store.dispatch(setBookmarks({ bookmarks: cached }));
    }
    const accept = responses.startRequest();
    const { items } = required((await getStreamBookmarkRequest(access)).data, 'list of bookmarks');
    if (ownerKey() !== requestedFor || !accept()) return;
    updateBookmarks(withUnsaved(items, currentBookmarks()));
  } catch (error) {
    console.warn('useBookmarkDataManager error', loggableError(error));
    if (ownerKey() === requestedFor) retryLater('places', loadBookmarks);
    return;
  }
  for (const bookmark of unsavedBookmarks(currentBookmarks())) void send(bookmark, access, 'retried');
}

/**
 * Saves a bookmark. The store contains it at once. If the back end can't save it now, it is sent again later.
 *
 * A checkpoint is a bookmark of a title that plays on. It costs the back end only one request, because all viewers send
 * one every few minutes: the list isn't loaded again, and a failed request isn't repeated, as the next checkpoint or the
 * final bookmark follows.
 */
export async function saveBookmark(data: BookmarkToSave, isCheckpoint = false): Promise<void> {
  const access = getBookmarkRequest();
  if (!access) return;
  const { currentPosition, assetId, airingId } = data;
  const ids = allEpisodes(selectPlayerConfig(store.getState()).seasonsData?.seasons).map(({ id = '' }) => id);
  const episodes = ids.includes(assetId ?? airingId ?? '') ? ids : undefined;
  const bookmark = { currentPosition, assetId, airingId, lastWatchedTime: Date.now(), unsaved: data, episodes };
  const known = currentBookmarks() ?? {};
  updateBookmarks([...Object.values(known), { ...bookmark, wasListed: isTitleListed(bookmark, known) }]);
  await send(bookmark, access, isCheckpoint ? 'checkpoint' : 'stopped');
}

/** `retried`: the bookmark could not be saved before, and the service has just responded to another request. */
type Occasion = 'stopped' | 'checkpoint' | 'retried';

/** Bookmarks are sent one after another: of two for the same title, the back end keeps the one that arrives last. */
let lastSending: Promise<void> = Promise.resolve();

function send(bookmark: StoredBookmark, access: BookmarkRequest, occasion: Occasion): Promise<void> {
  lastSending = lastSending.then(async () => {
    // Don't send a bookmark that a newer one has replaced. If another profile is active now, the bookmark is sent when
    // its own profile is active again.
    if (!bookmark.unsaved || !isStillUnsaved(bookmark)) return;
    try {
      await setStreamBookmarkRequest({ ...access, data: bookmark.unsaved });
    } catch (error) {
      warn('saveBookmark', loggableError(error));
      if (occasion === 'checkpoint') return;
      // A bookmark that the service refuses while it responds to other requests is not sent again. It would be refused
      // every time, perhaps because the title no longer exists. After any other failure it is sent again later.
      if (occasion !== 'retried' || !isRejected(error)) {
        retryLater('places', loadBookmarks);
        return;
      }
    }
    if (isStillUnsaved(bookmark)) markSaved(bookmark);
    if (occasion === 'checkpoint') return;
    // A list that was requested before lacks the bookmark.
    responses.noteChange();
    // Load the list again, even if the player has closed: the tiles on the page behind it show the new position.
    setTimeout(loadBookmarks, REFETCH_AFTER_MS);
  });
  return lastSending;
}

/**
 * Resolves when no bookmark is being sent any more, or after five seconds. Wait for this before you delete one: if its
 * last position arrived after that, the title would be back.
 */
export const bookmarksSent = () => withTimeout(lastSending);

const isStillUnsaved = (bookmark: StoredBookmark) =>
  currentBookmarks()?.[itemIdOf(bookmark)]?.unsaved?.sessionId === bookmark.unsaved?.sessionId;

function markSaved(saved: StoredBookmark) {
  updateBookmarks(
    Object.values(currentBookmarks() ?? {}).map((bookmark) =>
      itemIdOf(bookmark) === itemIdOf(saved) ? { ...bookmark, unsaved: undefined } : bookmark,
    ),
  );
}

/** These refusals are about the session, and not about the bookmark. */
const SESSION_STATUSES = [401, 403];

function isRejected(error: unknown): boolean {
  const status = isApiError(error) ? error.response?.status : undefined;
  return isFinalRefusal(status) && !SESSION_STATUSES.includes(status ?? 0);
}

/** Removes a title's bookmark from the store and the device. Call this after the back end has deleted it. */
export function removeBookmark(id: string) {
  responses.noteChange();
  const known = currentBookmarks();
  if (known?.[id]) updateBookmarks(Object.values(known).filter((bookmark) => itemIdOf(bookmark) !== id));
}
