import { attributesOf, isWholeFile, readHls, tagsNamed } from './hls';
import { fittingSize, readLayout, type SheetRun, type ThumbnailSheets, USUAL_RATIO } from './thumbnailSheets';

interface ImagePlaylist {
  url: string;
  tileWidth: number;
  aspectRatio: number;
}

/** Returns the playlist of the thumbnails, if the main playlist contains one. */
export function imagePlaylistOf(text: string, url: string): ImagePlaylist | undefined {
  const tags = readHls(text).entries.flatMap((entry) => tagsNamed(entry, 'EXT-X-IMAGE-STREAM-INF'));
  return fittingSize(
    tags.flatMap((tag) => {
      const { URI, RESOLUTION = '' } = attributesOf(tag);
      const [tileWidth = 0, tileHeight = 0] = RESOLUTION.split('x').map(Number);
      if (!URI) return [];
      return {
        url: new URL(URI, url).href,
        tileWidth,
        aspectRatio: tileWidth && tileHeight ? tileWidth / tileHeight : USUAL_RATIO,
      };
    }),
  );
}

/** Returns the thumbnails in an image playlist. */
export function hlsThumbnails(text: string, { url, aspectRatio }: ImagePlaylist): ThumbnailSheets {
  const { isLive, isGrowing, entries } = readHls(text);
  const isProtected = entries.some((entry) =>
    tagsNamed(entry, 'EXT-X-KEY').some((key) => attributesOf(key).METHOD !== 'NONE'),
  );
  if (isProtected) return { isLive, isGrowing, runs: [] };
  const runs = entries.filter(isWholeFile).flatMap((entry): SheetRun[] => {
    const { LAYOUT, DURATION } = attributesOf(tagsNamed(entry, 'EXT-X-TILES')[0] ?? 'LAYOUT=1x1');
    const layout = readLayout(LAYOUT);
    if (!layout) return [];
    const run = {
      ...layout,
      aspectRatio,
      start: entry.start,
      end: entry.start + entry.seconds,
      sheetSeconds: entry.seconds,
      // `DURATION` is the time for each picture. If it is missing, we assume that the sheet is full, which can be wrong
      // for the last sheet.
      tileSeconds: Number(DURATION) || entry.seconds / (layout.columns * layout.rows),
      urlOf() {
        try {
          return new URL(entry.file ?? '', url).href;
        } catch {
          return undefined;
        }
      },
    };
    return [run];
  });
  return { isLive, isGrowing, runs };
}
