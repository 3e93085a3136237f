import {
  AD_PARTS,
  CLIP_SECONDS,
  PART_SECONDS,
  PARTS,
  partsFolder,
  sheet,
  sounds,
  subtitles,
  subtitlesFolder,
} from './clip';

/** The playlist of all tracks. `query` is appended to their addresses. */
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
  const images = `#EXT-X-IMAGE-STREAM-INF:BANDWIDTH=4300,RESOLUTION=${sheet.tileWidth}x${sheet.tileHeight},CODECS="jpeg",URI="images.m3u8${query}"`;
  return ['#EXTM3U', '#EXT-X-VERSION:7', ...audio, ...text, video, `track0.m3u8${query}`, images, ''].join('\n');
}

/**
 * The parts of a stream that a playlist contains: `count` parts, beginning with the number `first`. When the clip
 * repeats, the numbers continue, but the times in the parts start again at 0.
 */
interface Parts {
  first: number;
  count: number;
  kind: 'VOD' | 'EVENT' | 'LIVE';
}

/**
 * Returns the line with the time at which a channel's part is broadcast, or no line for other streams. Part 0 of every
 * channel was at the start of 1970.
 */
const onAirAt = (part: number, kind: Parts['kind']) =>
  kind === 'LIVE' ? [`#EXT-X-PROGRAM-DATE-TIME:${new Date(part * PART_SECONDS * 1000).toISOString()}`] : [];

const ending = (kind: Parts['kind']) => (kind === 'VOD' ? ['#EXT-X-ENDLIST'] : []);
const playlistType = (kind: Parts['kind']) => (kind === 'LIVE' ? [] : [`#EXT-X-PLAYLIST-TYPE:${kind}`]);

/**
 * The preview pictures for seeking, with one sheet for each repetition of the clip. On a channel, a sheet is added when
 * the whole repetition has been broadcast.
 */
function imagePlaylist({ first, count, kind }: Parts): string {
  const { columns, rows, tileSeconds, tileWidth, tileHeight } = sheet;
  const firstTurn = Math.ceil(first / PARTS);
  const turns = (first + count) / PARTS;
  const lastTurn = kind === 'VOD' ? Math.ceil(turns) : Math.floor(turns);
  const sheets = Array.from({ length: Math.max(0, lastTurn - firstTurn) }, (_, index) => {
    const turn = firstTurn + index;
    const seconds = Math.min(CLIP_SECONDS, (first + count - turn * PARTS) * PART_SECONDS);
    return [
      ...(index === 0 ? onAirAt(turn * PARTS, kind) : []),
      `#EXTINF:${seconds}.0,`,
      `#EXT-X-TILES:RESOLUTION=${tileWidth}x${tileHeight},LAYOUT=${columns}x${rows},DURATION=${tileSeconds}`,
      `${partsFolder}/sheet-${turn + 1}.jpg`,
    ].join('\n');
  });
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${CLIP_SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${firstTurn}`,
    ...playlistType(kind),
    '#EXT-X-IMAGES-ONLY',
    ...sheets,
    ...ending(kind),
    '',
  ].join('\n');
}

/** The playlist of a single track. `file` is its name in the master playlist. Returns undefined for an unknown name. */
export function trackPlaylist(file: string, parts: Parts, hasAds: boolean): string | undefined {
  if (file === 'images.m3u8') return imagePlaylist(parts);
  const { first, count, kind } = parts;
  const [, track, language] = /^(?:track([012])|text-(\w+))\.m3u8$/.exec(file) ?? [];
  if (!track && !subtitles.some((entry) => entry.language === language)) return undefined;
  const address = (part: number) =>
    track ? `${partsFolder}/part-${track}-${part}.m4s` : `${subtitlesFolder}/${language}-${part}.vtt`;
  const segments = Array.from({ length: count }, (_, index) => {
    const partOfClip = (first + index) % PARTS;
    const opening = partOfClip === 0 || index === 0;
    return [
      ...(opening && index > 0 ? ['#EXT-X-DISCONTINUITY'] : []),
      ...(hasAds && partOfClip === 0 ? [`#EXT-X-CUE-OUT:DURATION=${AD_PARTS * PART_SECONDS}`] : []),
      ...(hasAds && partOfClip === AD_PARTS ? ['#EXT-X-CUE-IN'] : []),
      ...(opening ? onAirAt(first + index, kind) : []),
      ...(opening && track ? [`#EXT-X-MAP:URI="${partsFolder}/init-${track}.m4s"`] : []),
      `#EXTINF:${PART_SECONDS}.0,`,
      address(partOfClip + 1),
    ].join('\n');
  });
  return [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${PART_SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    // How many times the clip was repeated before the first part in this list.
    `#EXT-X-DISCONTINUITY-SEQUENCE:${Math.floor(first / PARTS)}`,
    ...playlistType(kind),
    ...segments,
    ...ending(kind),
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
