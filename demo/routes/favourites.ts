import { findChannel } from '../catalogue/channels';
import { airingsOf } from '../catalogue/guide';
import { findItem, findItems, type Item } from '../catalogue/items';
import { anyText, bodyRecord, languages, requireQuery, streamTypes } from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { noContent, ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { requestedProfile, requireAccount } from '../operator/signedIn';
import type { Favourites } from '../operator/types';
import { channelsResponse, itemsResponse } from './content';
import { checkRowRequest } from './rowRequest';

const listOfType: Record<string, keyof Favourites> = {
  asset: 'assetIds',
  airing: 'airingIds',
  series: 'seriesIds',
};

function favouritesOf(request: DemoRequest): Favourites {
  const account = requireAccount(request);
  const { id } = requestedProfile(request, account);
  const known = account.favourites.get(id) ?? { assetIds: [], airingIds: [], seriesIds: [], channelIds: [] };
  account.favourites.set(id, known);
  return known;
}

const checkParameters = (request: DemoRequest) =>
  requireQuery(request, { language: languages, entitlementTag: anyText, streamType: streamTypes });

function listAll(request: DemoRequest) {
  checkParameters(request);
  return ok(favouritesOf(request));
}

function changeOne(request: DemoRequest, change: (ids: string[], id: string) => string[]) {
  checkParameters(request);
  const { favoriteType = '', itemId = '' } = request.params;
  const list = Object.hasOwn(listOfType, favoriteType) ? listOfType[favoriteType] : undefined;
  if (!list) throw new HttpError(400, `The type is "${favoriteType}" but must be asset, airing or series`);
  if (!itemId.startsWith('tv-') && !findItem(itemId)) {
    throw new HttpError(404, `There is no item ${itemId}`, ErrorCode.notFound);
  }
  const favourites = favouritesOf(request);
  favourites[list] = change(favourites[list], itemId);
  return noContent;
}

const without = (ids: string[], id: string) => ids.filter((entry) => entry !== id);
const withFirst = (ids: string[], id: string) => [id, ...without(ids, id)];

function replaceChannels(request: DemoRequest) {
  checkParameters(request);
  const { channelIds } = bodyRecord(request);
  if (!Array.isArray(channelIds) || !channelIds.every((id) => findChannel(String(id)))) {
    throw new HttpError(400, 'Body field "channelIds" must be a list of channel ids');
  }
  const favourites = favouritesOf(request);
  favourites.channelIds = channelIds.map(String);
  return ok(favourites);
}

/** Returns the item that a favourite series has in the row. For a television series, this is its latest broadcast. */
function itemOfSeries(id: string, nowMs: number): Item | undefined {
  if (!id.startsWith('tv-')) return findItem(id);
  const programme = airingsOf(id.slice(3), nowMs).findLast(({ startMs }) => startMs <= nowMs);
  return programme && { kind: 'programme', programme };
}

function row(request: DemoRequest) {
  checkRowRequest(request);
  const favourites = favouritesOf(request);
  if (request.query.favoriteType === 'channel') {
    return channelsResponse(
      request,
      favourites.channelIds.flatMap((id) => findChannel(id) ?? []),
    );
  }
  const series = favourites.seriesIds.flatMap((id) => itemOfSeries(id, request.operator.now()) ?? []);
  return itemsResponse(request, [...series, ...findItems([...favourites.assetIds, ...favourites.airingIds])]);
}

export const favouriteRoutes: Route[] = [
  { method: 'GET', pattern: '/v1/favorites', handler: listAll },
  { method: 'GET', pattern: '/v1/favorites/favorites-stripe', handler: row },
  { method: 'PUT', pattern: '/v1/favorites/channels', handler: replaceChannels },
  {
    method: 'PUT',
    pattern: '/v1/favorites/:favoriteType/:itemId',
    handler: (request) => changeOne(request, withFirst),
  },
  {
    method: 'DELETE',
    pattern: '/v1/favorites/:favoriteType/:itemId',
    handler: (request) => changeOne(request, without),
  },
];
