import { type Channel, channels } from '../catalogue/channels';
import { genreNames } from '../catalogue/genres';
import { airingsOf, findProgramme, type Programme, programmesFrom } from '../catalogue/guide';
import { filmItems, findItem, type Item, itemRecord, seriesItems, suitsViewer, titleOf } from '../catalogue/items';
import { mediaLists } from '../catalogue/mediaLists';
import { createRandom, pickSome } from '../catalogue/random';
import { channelRecord, programmeRecord, seriesRecord, settingOf } from '../catalogue/records';
import { hasNumbers, showsWithEpisodes } from '../catalogue/shows';
import { anyText, checkQuery, countries, languages, requireQuery, streamTypes } from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { checkRowRequest, pageOf, parentalRules } from './rowRequest';

const RELATED_COUNT = 12;
const UNRELATED_COUNT = 6;
const AIRINGS_BEFORE_AND_AFTER = 15;

export function itemsResponse(request: DemoRequest, items: Item[]) {
  const shown = items.filter((item) => suitsViewer(item, request));
  return ok({ items: pageOf(shown, request).map((item) => itemRecord(request, item)), totalCount: shown.length });
}

export function channelsResponse(request: DemoRequest, channels: Channel[]) {
  const setting = settingOf(request);
  const records = pageOf(channels, request).map((channel) => channelRecord(setting, channel));
  return ok({ channels: records, totalCount: channels.length });
}

function notFound(what: string): never {
  throw new HttpError(404, `There is no ${what}`, ErrorCode.notFound);
}

function mediaList(request: DemoRequest) {
  checkRowRequest(request);
  const { id = '' } = request.params;
  const list = Object.hasOwn(mediaLists, id) ? mediaLists[id] : undefined;
  return list ? itemsResponse(request, list(request.operator.now())) : notFound(`media list ${id}`);
}

function search(request: DemoRequest) {
  checkRowRequest(request);
  const given = request.query.searchTerm ?? request.query.term;
  if (!given) throw new HttpError(400, 'Query parameter "searchTerm" is missing');
  const { contentType } = request.query;
  const term = given.toLocaleLowerCase('nb');
  const matches = (text: string) => text.toLocaleLowerCase('nb').includes(term);
  if (contentType === 'CHANNEL') {
    return channelsResponse(
      request,
      channels.filter(({ name }) => matches(name)),
    );
  }
  const nowMs = request.operator.now();
  const programmes = (): Item[] =>
    channels
      .flatMap((channel) => programmesFrom(channel, nowMs, 8))
      .map((programme) => ({ kind: 'programme', programme }));
  const sources: Record<string, () => Item[]> = {
    MOVIE: () => filmItems,
    SERIES: () => seriesItems,
    PROGRAM: programmes,
  };
  const searched = contentType ? sources[contentType]?.() : [...seriesItems, ...filmItems, ...programmes()];
  if (!searched) throw new HttpError(400, `The search does not support contentType "${contentType}"`);
  const isNamedSo = (item: Item) => matches(titleOf(item).title);
  const isAboutIt = (item: Item) => {
    const { genres, actors, directors } = titleOf(item);
    const { language } = settingOf(request);
    return !isNamedSo(item) && [...genreNames(genres, language), ...actors, ...directors].some(matches);
  };
  return itemsResponse(request, [...searched.filter(isNamedSo), ...searched.filter(isAboutIt)]);
}

function related(request: DemoRequest) {
  requireQuery(request, { language: languages, entitlementTag: anyText, streamType: streamTypes });
  checkQuery(request, parentalRules);
  const { itemType, itemId = '' } = request.params;
  if (!['asset', 'series', 'airing'].includes(itemType ?? '')) {
    throw new HttpError(400, `The type is "${itemType}" but must be asset, series or airing`);
  }
  const item = findItem(itemId);
  const genre = item && titleOf(item).genres[0];
  const others = [...seriesItems, ...filmItems].filter((entry) => titleOf(entry).id !== (item && titleOf(item).id));
  const alike = others.filter((entry) => !genre || titleOf(entry).genres.includes(genre));
  const random = createRandom(itemId);
  // As on real services, not everything is of the same genre, so a film for children is related to thrillers, too.
  const found = [...pickSome(random, alike, RELATED_COUNT), ...pickSome(random, others, UNRELATED_COUNT)];
  return itemsResponse(request, [...new Set(found)]);
}

const detailRules = { entitlementTag: anyText, streamType: streamTypes, imageContext: anyText };

function checkDetailRequest(request: DemoRequest) {
  requireQuery(request, detailRules);
  checkQuery(request, { ...parentalRules, country: countries, language: languages });
}

function asset(request: DemoRequest) {
  checkDetailRequest(request);
  requireQuery(request, { airingId: anyText });
  const item = findItem(request.params.id ?? '');
  return item && item.kind !== 'programme' ? ok(itemRecord(request, item)) : notFound(`asset ${request.params.id}`);
}

/**
 * The details of a television show, or of one of its broadcasts. Its seasons contain the broadcasts around the requested
 * one, or around the current time: those that are available for catch-up, running or coming soon.
 */
function televisionSeries(request: DemoRequest, showId: string) {
  const show = showsWithEpisodes.find(({ id }) => id === showId);
  const setting = settingOf(request);
  const requested = findProgramme(request.query.airingId);
  const broadcast = requested?.show.id === showId ? requested : undefined;
  // The guide also contains broadcasts that are days ahead.
  const airings = airingsOf(showId, Math.max(setting.nowMs, broadcast?.startMs ?? 0));
  const shown = broadcast ?? airings.findLast(({ startMs }) => startMs <= setting.nowMs);
  if (!show || !shown) return notFound(`series ${request.params.id}`);
  const place = airings.findIndex(({ id }) => id === shown.id);
  const near = airings.slice(Math.max(0, place - AIRINGS_BEFORE_AND_AFTER), place + AIRINGS_BEFORE_AND_AFTER);
  const seasonOf = ({ season }: Programme) => (hasNumbers(show) ? season : undefined);
  const numbers = [...new Set(near.map(seasonOf))].sort((one = 0, other = 0) => one - other);
  return ok({
    ...programmeRecord(setting, shown),
    ...(!broadcast && { type: 'series' }),
    seasons: numbers.map((number) => ({
      number,
      episodes: near.filter((entry) => seasonOf(entry) === number).map((entry) => programmeRecord(setting, entry)),
    })),
  });
}

function series(request: DemoRequest) {
  checkDetailRequest(request);
  requireQuery(request, { seriesId: anyText });
  const { id = '' } = request.params;
  if (id.startsWith('tv-')) return televisionSeries(request, id.slice(3));
  const item = findItem(id);
  if (item?.kind !== 'series') return notFound(`series ${id}`);
  return ok({
    ...seriesRecord(settingOf(request), item.series),
    seasons: item.series.seasons.map((season) => ({
      number: season.number,
      episodes: season.episodes.map((episode) =>
        itemRecord(request, { kind: 'episode', series: item.series, season, episode }),
      ),
    })),
  });
}

/** Returns the next episode, or an empty object after the last one. */
function playNext(request: DemoRequest) {
  requireQuery(request, {
    language: languages,
    entitlementTag: anyText,
    streamType: streamTypes,
    imageContext: anyText,
  });
  const { episodeAssetId, episodeAiringId } = request.query;
  const current = findItem(episodeAssetId ?? episodeAiringId ?? '');
  if (!current) throw new HttpError(400, 'episodeAssetId or episodeAiringId must be the id of an episode');
  if (current.kind === 'episode') {
    const all = current.series.seasons.flatMap((season) => season.episodes.map((episode) => ({ season, episode })));
    const next = all[all.findIndex(({ episode }) => episode === current.episode) + 1];
    return ok(next ? { item: itemRecord(request, { kind: 'episode', series: current.series, ...next }) } : {});
  }
  if (current.kind === 'programme') {
    const { show, channel, startMs } = current.programme;
    const nowMs = request.operator.now();
    // Other channels are at other episodes.
    const next = airingsOf(show.id, nowMs).find(
      (entry) => entry.channel === channel && channel.catchup && entry.startMs > startMs && entry.endMs < nowMs,
    );
    return ok(next ? { item: itemRecord(request, { kind: 'programme', programme: next }) } : {});
  }
  return ok({});
}

export const contentRoutes: Route[] = [
  { method: 'GET', pattern: '/v1/medialist/:id', handler: mediaList },
  { method: 'GET', pattern: '/v1/search', handler: search },
  { method: 'GET', pattern: '/v1/related/:itemType/:itemId', handler: related },
  { method: 'GET', pattern: '/v1/asset/:id', handler: asset },
  { method: 'GET', pattern: '/v1/series/:id', handler: series },
  { method: 'GET', pattern: '/v1/series/:id/play-next', handler: playNext },
];
