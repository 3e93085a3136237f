import { findChannel } from '../catalogue/channels';
import { findProgramme } from '../catalogue/guide';
import { channelRecord, programmeRecord, settingOf } from '../catalogue/records';
import { anyText, bodyRecord, flag, requireQuery, requireText, streamTypes, wholeNumber } from '../http/checks';
import { ErrorCode, HttpError } from '../http/HttpError';
import { ok } from '../http/responses';
import type { DemoRequest, Route } from '../http/types';
import { requireAccount } from '../operator/signedIn';

const REPORT_AGAIN_SECONDS = 60;

/**
 * The keys are the types of playback reports. The values are the names of the id that a report of this type must
 * contain.
 */
const subjectOfType: Record<string, string> = {
  LIVE: 'channelId',
  START_OVER: 'airingId',
  CU: 'airingId',
  VOD: 'assetId',
};

function report(request: DemoRequest) {
  requireAccount(request);
  const body = bodyRecord(request);
  const type = requireText(body, 'type', Object.keys(subjectOfType));
  for (const name of ['deviceId', 'deviceModel', subjectOfType[type]!]) requireText(body, name);
  if (type === 'LIVE') requireText(body, 'timeShiftInMin', wholeNumber);
  return ok({ nextUpdateInSec: REPORT_AGAIN_SECONDS });
}

function stop(request: DemoRequest) {
  requireAccount(request);
  return ok({});
}

function liveAddress(request: DemoRequest) {
  requireAccount(request);
  requireQuery(request, { streamType: streamTypes, entitlementTag: anyText, startOver: flag });
  const channel = findChannel(request.params.id);
  if (!channel) throw new HttpError(404, `There is no channel ${request.params.id}`, ErrorCode.notFound);
  const { streamUrl } = channelRecord(settingOf(request), channel);
  if (request.query.startOver === 'false') return ok({ stream: { url: streamUrl } });
  const programme = findProgramme(request.query.airingId);
  if (!programme) throw new HttpError(400, `There is no programme "${request.query.airingId}" to start over`);
  const start = encodeURIComponent(new Date(programme.startMs).toISOString());
  return ok({ stream: { url: `${streamUrl}?t=${start}` } });
}

function catchupAddress(request: DemoRequest) {
  requireAccount(request);
  requireQuery(request, { streamType: streamTypes, entitlementTag: anyText });
  const programme = findProgramme(request.params.id);
  const stream = programme && programmeRecord(settingOf(request), programme).stream;
  if (!stream) throw new HttpError(404, `${request.params.id} is not available for catch-up`, ErrorCode.notFound);
  return ok({ stream: { url: stream.url } });
}

/** The streams of the demo are not encrypted, so every valid request gets a licence that is never used. */
function licence(request: DemoRequest) {
  requireAccount(request);
  requireText(bodyRecord(request), 'spc');
  return ok({ license: Buffer.from('demo licence').toString('base64') });
}

export const playbackRoutes: Route[] = [
  { method: 'POST', pattern: '/v1/stream/session/:sessionId/streaming', handler: report },
  { method: 'POST', pattern: '/v1/stream/session/:sessionId/stop', handler: stop },
  { method: 'GET', pattern: '/v1/playout/channel/:id', handler: liveAddress },
  { method: 'GET', pattern: '/v1/playout/catchup/:id', handler: catchupAddress },
];

/**
 * These requests come from the video player, which doesn't send the client's own headers, so the headers are not
 * checked.
 */
export const licenceRoutes: Route[] = [
  { method: 'POST', pattern: '/v1/drm/widevine/:streamId', handler: licence },
  { method: 'POST', pattern: '/v1/drm/fairplay/license/:streamId', handler: licence },
];
