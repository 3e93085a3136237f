import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { findChannel } from '../catalogue/channels';
import { findItem } from '../catalogue/items';
import { lengthSeconds } from '../catalogue/length';
import { ErrorCode, HttpError } from '../http/HttpError';
import type { DemoRequest, DemoResponse, Route } from '../http/types';
import { PARTS, subtitleFile } from '../streams/clip';
import { liveManifest, recordedManifest, startOverManifest } from '../streams/dash';
import { liveParts, masterPlaylist, recordedParts, startOverParts, trackPlaylist } from '../streams/hls';

function missing(what: string | undefined): never {
  throw new HttpError(404, `There is no stream ${what}`, ErrorCode.notFound);
}

const response = (type: string, body: string | Buffer, cache = 'no-store'): DemoResponse => ({
  status: 200,
  headers: { 'Content-Type': type, 'Cache-Control': cache },
  body,
});

/**
 * How far back a viewer can go in a channel's live stream, in seconds. The short window is for channels whose
 * programmes can be started over: the viewer then gets a separate stream, which begins with the programme.
 */
const SHORT_WINDOW_SECONDS = 300;
const LONG_WINDOW_SECONDS = 3600;

interface Playback {
  /** The length of a film, an episode or a past programme. Undefined for a channel. */
  seconds?: number;
  /** How far back a viewer can go in a channel's live stream. */
  windowSeconds: number;
  /** The time from which a channel is played, if its programme is started over. */
  startMs?: number;
  /** True if the stream contains markers for ads that viewers must not skip. */
  hasAds: boolean;
}

function playbackOf({ params: { kind, id = '' }, query, operator }: DemoRequest): Playback {
  if (kind === 'live') {
    const channel = findChannel(id) ?? missing(`${kind}/${id}`);
    const windowSeconds = channel.startOver ? SHORT_WINDOW_SECONDS : LONG_WINDOW_SECONDS;
    const hasAds = channel.antiFFW;
    if (query.t === undefined) return { windowSeconds, hasAds };
    const startMs = Date.parse(query.t);
    if (!channel.startOver || !(startMs < operator.now())) {
      throw new HttpError(400, `${channel.name} cannot be started over from "${query.t}"`);
    }
    return { windowSeconds, startMs, hasAds };
  }
  const item = findItem(id);
  const wanted = kind === 'catchup' ? ['programme'] : ['film', 'episode'];
  if (!item || item.kind === 'series' || !wanted.includes(item.kind)) return missing(`${kind}/${id}`);
  const hasAds = item.kind === 'programme' && item.programme.channel.antiFFW;
  return { seconds: lengthSeconds(item), windowSeconds: 0, hasAds };
}

function manifest(request: DemoRequest) {
  const { seconds, windowSeconds, startMs, hasAds } = playbackOf(request);
  const nowMs = request.operator.now();
  const live = () => (startMs ? startOverManifest(nowMs, startMs) : liveManifest({ nowMs, windowSeconds, hasAds }));
  return response('application/dash+xml', seconds === undefined ? live() : recordedManifest(seconds, hasAds));
}

function playlist(request: DemoRequest) {
  const { seconds, windowSeconds, startMs, hasAds } = playbackOf(request);
  const { file = '' } = request.params;
  // If a programme is started over, the addresses of all tracks must contain its start time.
  const query = startMs ? `?t=${encodeURIComponent(new Date(startMs).toISOString())}` : '';
  if (file === 'index.m3u8') return response('application/vnd.apple.mpegurl', masterPlaylist(query));
  const nowMs = request.operator.now();
  const live = () => (startMs ? startOverParts(nowMs, startMs) : liveParts(nowMs, windowSeconds));
  const text = trackPlaylist(file, seconds === undefined ? live() : recordedParts(seconds), hasAds);
  return response('application/vnd.apple.mpegurl', text ?? missing(file));
}

const readMedia = (file: string) => readFileSync(join(__dirname, '..', 'media', file));

const isPart = new RegExp(`^(init-[012]|part-[012]-[1-${PARTS}])\\.m4s$`);

function part({ params: { file = '' } }: DemoRequest) {
  if (/^sheet-\d+\.jpg$/.test(file)) return response('image/jpeg', readMedia('sheet.jpg'), 'public, max-age=86400');
  return isPart.test(file) ? response('video/iso.segment', readMedia(file), 'public, max-age=86400') : missing(file);
}

function subtitles({ params: { file = '' } }: DemoRequest) {
  return response('text/vtt; charset=utf-8', subtitleFile(file) ?? missing(file));
}

export const streamRoutes: Route[] = [
  { method: 'GET', pattern: '/demo/streams/parts/:file', handler: part },
  { method: 'GET', pattern: '/demo/streams/subtitles/:file', handler: subtitles },
  { method: 'GET', pattern: '/demo/streams/:kind/:id/manifest.mpd', handler: manifest },
  { method: 'GET', pattern: '/demo/streams/:kind/:id/:file', handler: playlist },
];
