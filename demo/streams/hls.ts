import { PART_SECONDS, PARTS, partsFolder, sounds, subtitles, subtitlesFolder } from './clip';

/** `query` goes on to the addresses of all tracks. */
export function masterPlaylist(query: string): string {
  const audio = sounds.map(
    ({ track, language, name }, index) =>
      `#EXT-X-MEDIA:TYPE=AUDIO,GROUP-ID="sound",NAME="${name}",LANGUAGE="${language}",DEFAULT=${index ? 'NO' : 'YES'},AUTOSELECT=YES,URI="track${track}.m3u8${query}"`,
  );
  const video =
    '#EXT-X-STREAM-INF:BANDWIDTH=105000,RESOLUTION=640x360,CODECS="avc1.4d401f,mp4a.40.2",AUDIO="sound",SUBTITLES="text"';
  const text = subtitles.map(
    ({ language, name }) =>
      `#EXT-X-MEDIA:TYPE=SUBTITLES,GROUP-ID="text",NAME="${name}",LANGUAGE="${language}",DEFAULT=NO,AUTOSELECT=NO,URI="text-${language}.m3u8${query}"`,
  );
  return ['#EXTM3U', '#EXT-X-VERSION:7', ...audio, ...text, video, `track0.m3u8${query}`, ''].join('\n');
}

/** Which parts a stream holds. They are numbered on through all turns of the clip; each turn begins its times anew. */
interface Parts {
  first: number;
  count: number;
  kind: 'VOD' | 'EVENT' | 'LIVE';
}

/** The playlist of a picture, sound or subtitle track by the name that the master playlist gives it. */
export function trackPlaylist(file: string, { first, count, kind }: Parts): string | undefined {
  const [, track, language] = /^(?:track([012])|text-(\w+))\.m3u8$/.exec(file) ?? [];
  if (!track && !subtitles.some((entry) => entry.language === language)) return undefined;
  const address = (part: number) =>
    track ? `${partsFolder}/part-${track}-${part}.m4s` : `${subtitlesFolder}/${language}-${part}.vtt`;
  const segments = Array.from({ length: count }, (_, index) => {
    const place = (first + index) % PARTS;
    const opening = place === 0 || index === 0;
    return [
      ...(opening && index > 0 ? ['#EXT-X-DISCONTINUITY'] : []),
      ...(opening && track ? [`#EXT-X-MAP:URI="${partsFolder}/init-${track}.m4s"`] : []),
      `#EXTINF:${PART_SECONDS}.0,`,
      address(place + 1),
    ].join('\n');
  });
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${PART_SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    // How often the clip has begun anew before the first part that is still listed.
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(first / PARTS)}`,
    ...(kind === 'LIVE' ? [] : [`#EXT-X-PLAYLIST-TYPE:${kind}`]),
    ...segments,
    ...(kind === 'VOD' ? ['#EXT-X-ENDLIST'] : []),
    '',
  ].join('\n');
}

const partsIn = (seconds: number) => Math.floor(seconds / PART_SECONDS);

export const recordedParts = (seconds: number): Parts => ({
  first: 0,
  count: Math.ceil(seconds / PART_SECONDS),
  kind: 'VOD',
});
export const liveParts = (nowMs: number, windowSeconds: number): Parts => ({
  first: partsIn(nowMs / 1000 - windowSeconds),
  count: partsIn(windowSeconds),
  kind: 'LIVE',
});
export const startOverParts = (nowMs: number, startMs: number): Parts => ({
  first: 0,
  count: Math.max(1, partsIn((nowMs - startMs) / 1000)),
  kind: 'EVENT',
});
