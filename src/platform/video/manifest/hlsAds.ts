import type { AdMarker, AdMarkers } from './adBreaks';
import { attributesOf, type HlsEntry, type HlsPlaylist, momentOf, readHls, tagsNamed } from './hls';

/** Returns the address of the first video playlist in a main playlist. Only video playlists contain ad markers. */
export function variantOf(text: string, url: string): string | undefined {
  const variant = readHls(text).entries.find((entry) => tagsNamed(entry, 'EXT-X-STREAM-INF').length > 0);
  return variant?.file && new URL(variant.file, url).href;
}

/** Returns the length of an ad break in seconds. `cue` is the value of its tag: "30", "DURATION=30" or empty. */
const lengthOf = (cue: string) => Number.parseFloat(cue.replace(/^.*DURATION="?/i, ''));

/**
 * Returns the start of an ad break from a tag in the middle of it. `cue` is the value of the tag: "10/30",
 * "ElapsedTime=10,Duration=30" or empty.
 */
function continuedBreak(cue: string, start: number): AdMarker {
  const { ELAPSEDTIME, DURATION } = attributesOf(cue.toUpperCase());
  const [, elapsed, length] = /^\s*([\d.]+)(?:\/([\d.]+))?/.exec(cue) ?? [undefined, ELAPSEDTIME, DURATION];
  return { at: start - (Number(elapsed) || 0), isStart: true, kind: 0, seconds: Number(length) || Number.NaN };
}

function cues({ entries }: HlsPlaylist): AdMarker[] {
  const markers: AdMarker[] = [];
  for (const { start, tags } of entries) {
    for (const { name, value } of tags) {
      const last = markers.at(-1);
      if (name === 'EXT-X-CUE-OUT') markers.push({ at: start, isStart: true, kind: 0, seconds: lengthOf(value) });
      if (name === 'EXT-X-CUE-IN') markers.push({ at: start, isStart: false, kind: 0 });
      // The start of the break is missing if the playlist of a live stream begins later, and counts for nothing if its
      // length is 0.
      if (name === 'EXT-X-CUE-OUT-CONT' && (!last?.isStart || last.seconds === 0)) {
        markers.push(continuedBreak(value, start));
      }
    }
  }
  return markers;
}

/** How far a date may be from the expected one without an interruption of the stream. Packagers round the times. */
const ROUNDING_SECONDS = 0.1;

const shiftOf = ({ onAirAt, start }: HlsEntry) => onAirAt - start;

function dateRanges({ entries }: HlsPlaylist): AdMarker[] {
  // The first entry with a date, and the first one after each interruption of the broadcast. Searching these few is
  // enough. Searching all entries of a long stream for each date would make the player stutter.
  const anchors: HlsEntry[] = [];
  for (const entry of entries.filter(({ onAirAt }) => !Number.isNaN(onAirAt))) {
    const last = anchors.at(-1);
    if (!last || Math.abs(shiftOf(entry) - shiftOf(last)) > ROUNDING_SECONDS) anchors.push(entry);
  }
  const placeOf = (date?: string) => {
    const moment = momentOf(date);
    const before = anchors.filter(({ onAirAt }) => onAirAt <= moment).at(-1) ?? anchors[0];
    return before ? moment - shiftOf(before) : Number.NaN;
  };
  // Several tags may have the same id. Later ones only add attributes to the first one.
  const ranges = new Map<string | undefined, ReturnType<typeof attributesOf>>();
  for (const tag of entries.flatMap((entry) => tagsNamed(entry, 'EXT-X-DATERANGE'))) {
    const range = attributesOf(tag);
    ranges.set(range.ID, { ...range, ...ranges.get(range.ID) });
  }
  return [...ranges.values()].flatMap((range) => {
    const at = placeOf(range['START-DATE']);
    const end = placeOf(range['END-DATE']);
    const seconds = Number.isNaN(end) ? Number(range.DURATION ?? range['PLANNED-DURATION']) : end - at;
    if (range['SCTE35-OUT']) return { at, isStart: true, kind: 0, seconds };
    return range['SCTE35-IN'] ? { at: end || at, isStart: false, kind: 0 } : [];
  });
}

/** Returns the ad markers of an HLS playlist. */
export function hlsAds(text: string): AdMarkers {
  const playlist = readHls(text);
  const { isLive, isGrowing } = playlist;
  return { isLive, isGrowing, markers: [...cues(playlist), ...dateRanges(playlist)] };
}
