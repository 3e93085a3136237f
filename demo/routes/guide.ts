import { type Channel, findChannel } from '../catalogue/channels';
import { DAY_MS, findProgramme, programmesBetween, programmesFrom } from '../catalogue/guide';
import { providers } from '../catalogue/providers';
import { picturesAt, programmeRecord, settingOf } from '../catalogue/records';
import {
  anyText,
  checkQuery,
  countries,
  flag,
  languages,
  requireQuery,
  streamTypes,
  wholeNumber,
} from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { lineupOf } from '../operator/subscriptions';
import { channelsResponse, itemsResponse } from './content';
import { checkRowRequest, pageOf, parentalRules } from './rowRequest';

const MAX_WINDOW_MS = 8 * DAY_MS;

function requestedChannels(request: DemoRequest): Channel[] {
  const { query } = request;
  if (query.channelIds === undefined) return lineupOf(request);
  return query.channelIds.split(',').map((id) => {
    const channel = findChannel(id);
    if (!channel) throw new HttpError(404, `There is no channel ${id}`, ErrorCode.notFound);
    return channel;
  });
}

function listChannels(request: DemoRequest) {
  checkRowRequest(request);
  checkQuery(request, { catchup: flag });
  const listed =
    request.query.catchup === 'true' ? lineupOf(request).filter(({ catchup }) => catchup) : lineupOf(request);
  return channelsResponse(request, listed);
}

function window({ query }: DemoRequest) {
  const startMs = Number(query.startTs);
  const endMs = Number(query.endTs);
  if (endMs <= startMs || endMs - startMs > MAX_WINDOW_MS) {
    throw new HttpError(400, 'endTs must be after startTs, by at most eight days');
  }
  return { startMs, endMs };
}

const windowRules = { startTs: wholeNumber, endTs: wholeNumber, channelIds: anyText };

function listProgrammes(request: DemoRequest) {
  requireQuery(request, { ...windowRules, country: countries, language: languages, entitlementTag: anyText });
  checkQuery(request, parentalRules);
  const { startMs, endMs } = window(request);
  const setting = settingOf(request);
  const items = requestedChannels(request).flatMap((channel) =>
    programmesBetween(channel, startMs, endMs).map((programme) => programmeRecord(setting, programme, true)),
  );
  return ok({ items, resultCount: items.length });
}

function nowAndNext(request: DemoRequest) {
  checkRowRequest(request);
  const setting = settingOf(request);
  const requested = requestedChannels(request).filter(({ hasEpg }) => hasEpg);
  const shown = pageOf(requested, request).map((channel) => ({
    channel,
    programmes: programmesFrom(channel, setting.nowMs, 3),
  }));
  const ends = shown.map(({ programmes }) => programmes[0]?.endMs ?? Number.POSITIVE_INFINITY);
  return ok({
    items: shown.map(({ channel, programmes }) => {
      const [now, next, future] = programmes.map((programme) => programmeRecord(setting, programme, true));
      return { channelId: channel.id, now, next, future };
    }),
    resultCount: requested.length,
    nextUpdateTime: Math.min(...ends, setting.nowMs + 300_000),
  });
}

function programmeDetails(request: DemoRequest) {
  requireQuery(request, { airingId: anyText, entitlementTag: anyText, streamType: streamTypes });
  const programme = findProgramme(request.query.airingId);
  if (!programme) throw new HttpError(404, `There is no programme ${request.query.airingId}`, ErrorCode.notFound);
  return ok(programmeRecord(settingOf(request), programme));
}

function catchupList(request: DemoRequest) {
  checkRowRequest(request);
  requireQuery(request, windowRules);
  const { startMs, endMs } = window(request);
  const nowMs = request.operator.now();
  const programmes = requestedChannels(request)
    .filter((channel) => channel.catchup)
    .flatMap((channel) => programmesBetween(channel, startMs, endMs))
    .filter((programme) => programme.startMs >= startMs && programme.endMs <= nowMs);
  return itemsResponse(
    request,
    programmes.map((programme) => ({ kind: 'programme', programme })),
  );
}

function listProviders(request: DemoRequest) {
  requireQuery(request, { entitlementTag: anyText });
  return ok(
    providers.map(({ colour: _, ...provider }) => ({
      ...provider,
      logoUrl: `${picturesAt(request)}/provider${provider.id}.svg`,
    })),
  );
}

export const guideRoutes: Route[] = [
  { method: 'GET', pattern: '/v1/channels', handler: listChannels },
  { method: 'GET', pattern: '/v1/epg/epg-list', handler: listProgrammes },
  { method: 'GET', pattern: '/v1/epg/epg-now', handler: nowAndNext },
  { method: 'GET', pattern: '/v1/epg/epg-details', handler: programmeDetails },
  { method: 'GET', pattern: '/v1/epg/cu-list', handler: catchupList },
  { method: 'GET', pattern: '/v1/contentproviders', handler: listProviders },
];
