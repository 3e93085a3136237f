import type { Thumbnail } from '../types';
import { type AdMarkers, isInBreak } from './adBreaks';
import { readDash } from './dash';
import { dashAds } from './dashAds';
import { dashThumbnails } from './dashThumbnails';
import { fetchManifest } from './fetchManifest';
import { hlsAds, variantOf } from './hlsAds';
import { hlsThumbnails, imagePlaylistOf } from './hlsThumbnails';
import { type ThumbnailSheets, thumbnailAt } from './thumbnailSheets';

const REFRESH_MS = 10_000;

const nowSeconds = () => Date.now() / 1000;
const isHls = (text: string) => text.trimStart().startsWith('#EXTM3U');

async function readThumbnails(url: string): Promise<ThumbnailSheets | undefined> {
  const main = await fetchManifest(url);
  if (!main) return undefined;
  if (!isHls(main.text)) return dashThumbnails(readDash(main.text, main.url, nowSeconds()));
  const images = imagePlaylistOf(main.text, main.url);
  if (!images) return { isLive: false, isGrowing: false, runs: [] };
  const list = await fetchManifest(images.url);
  return list && hlsThumbnails(list.text, { ...images, url: list.url });
}

async function readAds(url: string): Promise<AdMarkers | undefined> {
  const main = await fetchManifest(url);
  if (!main) return undefined;
  if (!isHls(main.text)) return dashAds(readDash(main.text, main.url, nowSeconds()));
  const variant = variantOf(main.text, main.url);
  const list = variant ? await fetchManifest(variant) : main;
  return list && hlsAds(list.text);
}

/**
 * Returns a function that returns the latest data of a stream, or undefined until the data is loaded. The first call
 * starts to load it. Later calls load it again if the stream is still growing, or if the last attempt has failed.
 */
function createRefreshingReader<Known extends { isGrowing: boolean }>(
  read: () => Promise<Known | undefined>,
  onRead?: () => void,
) {
  let known: Known | undefined;
  let isReading = false;
  let readAtMs = Number.NEGATIVE_INFINITY;

  async function refresh() {
    isReading = true;
    // An invalid manifest doesn't replace the data that is already known.
    known = (await read().catch(() => undefined)) ?? known;
    // The pause before the next attempt counts from here. A server that doesn't respond takes longer than the pause, so
    // if the pause counted from the start of the attempt, `onRead` would start the next one at once, again and again.
    readAtMs = Date.now();
    isReading = false;
    onRead?.();
  }

  return () => {
    const isDue = (!known || known.isGrowing) && Date.now() - readAtMs >= REFRESH_MS;
    if (isDue && !isReading) void refresh();
    return known;
  };
}

/** A position in a stream, in seconds. `startsAt` is when position 0 was on air, in seconds since 1970. */
interface StreamPosition {
  position: number;
  startsAt?: number;
}

const momentOf = ({ isLive }: { isLive: boolean }, { position, startsAt = Number.NaN }: StreamPosition) =>
  isLive ? startsAt + position : position;

/**
 * Reads the thumbnails and the ad breaks from a stream's manifest, because the players of phones don't report them.
 */
export function createManifestReader(url: string) {
  let emitThumbnail = () => {};
  const sheets = createRefreshingReader(
    () => readThumbnails(url),
    () => emitThumbnail(),
  );
  const ads = createRefreshingReader(() => readAds(url));
  return {
    /**
     * Calls `onThumbnail` with the thumbnail at a position: at once, and again each time the manifest has been read.
     * The next call of `preview` replaces this one, and the old `onThumbnail` isn't called any more.
     */
    preview(at: StreamPosition, onThumbnail: (thumbnail: Thumbnail | undefined) => void) {
      emitThumbnail = () => {
        const known = sheets();
        onThumbnail(known && thumbnailAt(known, momentOf(known, at)));
      };
      emitThumbnail();
    },
    isInBreak(at: StreamPosition): boolean {
      const known = ads();
      return !!known && isInBreak(known.markers, momentOf(known, at));
    },
  };
}

export type ManifestReader = ReturnType<typeof createManifestReader>;
