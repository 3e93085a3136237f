import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { findChannel } from '../catalogue/channels';
import { findItem } from '../catalogue/items';
import { lengthSeconds } from '../catalogue/length';
import { ErrorCode, Refusal } from '../http/refusal';
import type { DemoReply, DemoRequest, Route } from '../http/types';
import { PARTS, subtitleFile } from '../streams/clip';
import { liveManifest, recordedManifest } from '../streams/dash';
import { livePlaylist, masterPlaylist, recordedPlaylist } from '../streams/hls';

function missing(what: string | undefined): never {
  throw new Refusal(404, `There is no stream ${what}`, ErrorCode.notFound);
}

const reply = (type: string, body: string | Buffer, cache = 'no-store'): DemoReply => ({
  status: 200,
  headers: { 'Content-Type': type, 'Cache-Control': cache },
  body,
});

/** Seconds of a film, an episode or a past programme; nothing for a channel, which never ends. */
function playedSeconds({ params: { kind, id = '' } }: DemoRequest): number | undefined {
  if (kind === 'live') return findChannel(id) ? undefined : missing(`${kind}/${id}`);
  const item = findItem(id);
  const wanted = kind === 'catchup' ? ['programme'] : ['film', 'episode'];
  return item && item.kind !== 'series' && wanted.includes(item.kind) ? lengthSeconds(item) : missing(`${kind}/${id}`);
}

function manifest(request: DemoRequest) {
  const seconds = playedSeconds(request);
  const text = seconds === undefined ? liveManifest(request.operator.now()) : recordedManifest(seconds);
  return reply('application/dash+xml', text);
}

function playlist(request: DemoRequest) {
  const seconds = playedSeconds(request);
  const { file = '' } = request.params;
  const [, track] = /^track([012])\.m3u8$/.exec(file) ?? [];
  if (!track && file !== 'index.m3u8') return missing(file);
  const tracks = () =>
    seconds === undefined ? livePlaylist(track!, request.operator.now()) : recordedPlaylist(track!, seconds);
  return reply('application/vnd.apple.mpegurl', track ? tracks() : masterPlaylist());
}

const isPart = new RegExp(`^(init-[012]|part-[012]-[1-${PARTS}])\\.m4s$`);

function part({ params: { file = '' } }: DemoRequest) {
  return isPart.test(file)
    ? reply('video/iso.segment', readFileSync(join(__dirname, '..', 'media', file)), 'public, max-age=86400')
    : missing(file);
}

function subtitles({ params: { file = '' } }: DemoRequest) {
  return reply('text/vtt; charset=utf-8', subtitleFile(file.replace(/\.vtt$/, '')) ?? missing(file));
}

export const streamRoutes: Route[] = [
  { method: 'GET', pattern: '/demo/streams/parts/:file', handler: part },
  { method: 'GET', pattern: '/demo/streams/subtitles/:file', handler: subtitles },
  { method: 'GET', pattern: '/demo/streams/:kind/:id/manifest.mpd', handler: manifest },
  { method: 'GET', pattern: '/demo/streams/:kind/:id/:file', handler: playlist },
];
