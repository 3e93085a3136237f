import { findItem, findItems, titleOf } from '../catalogue/items';
import { lengthSeconds } from '../catalogue/length';
import { bodyRecord, requireText } from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { noContent, ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { requestedProfile, requireAccount } from '../operator/signedIn';
import type { Bookmark } from '../operator/types';
import { itemsResponse } from './content';
import { checkRowRequest } from './rowRequest';

const FINISHED_SHARE = 0.95;

const idOf = (bookmark: Bookmark) => bookmark.assetId ?? bookmark.airingId ?? '';

function shelf(request: DemoRequest) {
  const account = requireAccount(request);
  const profile = requestedProfile(request, account);
  return {
    bookmarks: account.bookmarks.get(profile.id) ?? [],
    store: (bookmarks: Bookmark[]) => account.bookmarks.set(profile.id, bookmarks),
  };
}

function save(request: DemoRequest) {
  const body = bodyRecord(request);
  const { currentPosition } = body;
  if (typeof currentPosition !== 'number' || !(currentPosition >= 0)) {
    throw new HttpError(400, 'Body field "currentPosition" must be a number of seconds');
  }
  requireText(body, 'sessionId');
  requireText(body, 'deviceId');
  const name = body.assetId === undefined ? 'airingId' : 'assetId';
  const id = requireText(body, name);
  const item = findItem(id);
  if (!item || item.kind === 'series')
    throw new HttpError(404, `There is no film, episode or programme ${id}`, ErrorCode.notFound);
  const { bookmarks, store } = shelf(request);
  const finished = currentPosition >= lengthSeconds(item) * FINISHED_SHARE;
  const bookmark = { [name]: id, currentPosition, finished, lastWatchedTime: request.operator.now() };
  store([bookmark, ...bookmarks.filter((entry) => idOf(entry) !== id)]);
  return noContent;
}

function isOfSeries(bookmark: Bookmark, seriesId: string): boolean {
  const item = findItem(idOf(bookmark));
  return item !== undefined && [titleOf(item).id, `tv-${titleOf(item).id}`].includes(seriesId);
}

function remove(request: DemoRequest) {
  const { type, id = '' } = request.params;
  const { bookmarks, store } = shelf(request);
  const covers: Record<string, (bookmark: Bookmark) => boolean> = {
    asset: ({ assetId }) => assetId === id,
    airing: ({ airingId }) => airingId === id,
    series: (bookmark) => isOfSeries(bookmark, id),
  };
  const covered = Object.hasOwn(covers, type ?? '') ? covers[type ?? ''] : undefined;
  if (!covered) throw new HttpError(400, `The type is "${type}" but must be asset, airing or series`);
  const remaining = bookmarks.filter((bookmark) => !covered(bookmark));
  if (remaining.length === bookmarks.length) {
    throw new HttpError(404, `There is no bookmark for ${type} ${id}`, ErrorCode.notFound);
  }
  store(remaining);
  return noContent;
}

/**
 * Returns the items of the row "Continue watching". It has only one entry for each series: the episode that was watched
 * last.
 */
function continueWatching(request: DemoRequest) {
  checkRowRequest(request);
  const begun = shelf(request).bookmarks.filter(({ finished }) => !finished);
  const items = findItems(begun.map(idOf));
  const titles = items.map((item) => titleOf(item).id);
  return itemsResponse(
    request,
    items.filter((item, index) => titles.indexOf(titleOf(item).id) === index),
  );
}

export const bookmarkRoutes: Route[] = [
  { method: 'GET', pattern: '/v1/stream/bookmark', handler: (request) => ok({ items: shelf(request).bookmarks }) },
  { method: 'POST', pattern: '/v1/stream/bookmark', handler: save },
  { method: 'DELETE', pattern: '/v1/stream/bookmark/:type/:id', handler: remove },
  { method: 'GET', pattern: '/v1/stream/continue-watching', handler: continueWatching },
];
