import type { PreviewTile } from '../types';
import { type AdMarkers, isInBreak } from './adBreaks';
import { readDash } from './dash';
import { dashAds } from './dashAds';
import { dashSheets } from './dashSheets';
import { fetchManifest } from './fetchManifest';
import { hlsAds, variantOf } from './hlsAds';
import { hlsSheets, imagePlaylistOf } from './hlsSheets';
import { type Sheets, tileAt } from './sheets';

const REREAD_MS = 10_000;

const nowSeconds = () => Date.now() / 1000;
const isHls = (text: string) => text.trimStart().startsWith('#EXTM3U');

async function readSheets(address: string): Promise<Sheets | undefined> {
  const main = await fetchManifest(address);
  if (!main) return undefined;
  if (!isHls(main.text)) return dashSheets(readDash(main.text, main.address, nowSeconds()));
  const images = imagePlaylistOf(main.text, main.address);
  if (!images) return { isLive: false, runs: [] };
  const list = await fetchManifest(images.address);
  return list && hlsSheets(list.text, { ...images, address: list.address });
}

async function readAds(address: string): Promise<AdMarkers | undefined> {
  const main = await fetchManifest(address);
  if (!main) return undefined;
  if (!isHls(main.text)) return dashAds(readDash(main.text, main.address, nowSeconds()));
  const variant = variantOf(main.text, main.address);
  const list = variant ? await fetchManifest(variant) : main;
  return list && hlsAds(list.text, list.address);
}

/**
 * Gives what is known of a stream, and reads it when it is first asked for. A live stream, or one that could not be read, is
 * read again later.
 */
function keepRead<Known extends { isLive: boolean }>(read: () => Promise<Known | undefined>, onRead?: () => void) {
  let known: Known | undefined;
  let isReading = false;
  let readAtMs = Number.NEGATIVE_INFINITY;

  async function readAgain() {
    isReading = true;
    readAtMs = Date.now();
    // A broken manifest is like one that names nothing.
    known = (await read().catch(() => undefined)) ?? known;
    isReading = false;
    onRead?.();
  }

  return () => {
    const isDue = (!known || known.isLive) && Date.now() - readAtMs >= REREAD_MS;
    if (isDue && !isReading) void readAgain();
    return known;
  };
}

/** A place in a stream, in seconds, and when its position 0 was on air, in seconds since 1970. */
interface Place {
  position: number;
  startsAt?: number;
}

const momentOf = ({ isLive }: { isLive: boolean }, { position, startsAt = Number.NaN }: Place) =>
  isLive ? startsAt + position : position;

/** Reads from a stream's manifest what the engines of phones don't tell. */
export function createManifestReader(address: string) {
  let answer = () => {};
  const sheets = keepRead(
    () => readSheets(address),
    () => answer(),
  );
  const ads = keepRead(() => readAds(address));
  return {
    /** Tells the small picture of a place at once, and again when more is known. The next question ends that. */
    preview(place: Place, tell: (tile: PreviewTile | undefined) => void) {
      answer = () => {
        const known = sheets();
        tell(known && tileAt(known, momentOf(known, place)));
      };
      answer();
    },
    isInBreak(place: Place): boolean {
      const known = ads();
      return !!known && isInBreak(known.markers, momentOf(known, place));
    },
  };
}

export type ManifestReader = ReturnType<typeof createManifestReader>;
