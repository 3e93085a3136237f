import { PART_SECONDS, PARTS, partsFolder, sounds } from './clip';

export function masterPlaylist(): string {
  const audio = sounds.map(
    ({ track, language, name }, index) =>
      `#EXT-X-MEDIA:TYPE=AUDIO,GROUP-ID="sound",NAME="${name}",LANGUAGE="${language}",DEFAULT=${index ? 'NO' : 'YES'},AUTOSELECT=YES,URI="track${track}.m3u8"`,
  );
  const video = '#EXT-X-STREAM-INF:BANDWIDTH=80000,RESOLUTION=640x360,CODECS="avc1.4d401f,mp4a.40.2",AUDIO="sound"';
  return ['#EXTM3U', '#EXT-X-VERSION:7', ...audio, video, 'track0.m3u8', ''].join('\n');
}

/** Parts are numbered on through all turns of the clip; each turn begins its times anew. */
function playlist(track: string, first: number, count: number, ended: boolean): string {
  const lines = Array.from({ length: count }, (_, index) => {
    const place = (first + index) % PARTS;
    const opening = place === 0 || index === 0;
    return [
      ...(opening && index > 0 ? ['#EXT-X-DISCONTINUITY'] : []),
      ...(opening ? [`#EXT-X-MAP:URI="${partsFolder}/init-${track}.m4s"`] : []),
      `#EXTINF:${PART_SECONDS}.0,`,
      `${partsFolder}/part-${track}-${place + 1}.m4s`,
    ].join('\n');
  });
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${PART_SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    // How often the clip has begun anew before the first part that is still listed.
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(first / PARTS)}`,
    ...(ended ? ['#EXT-X-PLAYLIST-TYPE:VOD'] : []),
    ...lines,
    ...(ended ? ['#EXT-X-ENDLIST'] : []),
    '',
  ].join('\n');
}

export const recordedPlaylist = (track: string, seconds: number) =>
  playlist(track, 0, Math.ceil(seconds / PART_SECONDS), true);

const LIVE_PARTS = 3600 / PART_SECONDS;

export const livePlaylist = (track: string, nowMs: number) =>
  playlist(track, Math.floor(nowMs / 1000 / PART_SECONDS) - LIVE_PARTS, LIVE_PARTS, false);
