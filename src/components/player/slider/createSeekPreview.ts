import { createEmitter } from 'src/platform/createEmitter';
import type { Thumbnail, VideoHandle } from 'src/platform/video/types';

const isSame = (one?: Thumbnail, other?: Thumbnail) =>
  one?.sheet === other?.sheet && one?.column === other?.column && one?.row === other?.row;

/**
 * Stores which thumbnail is shown above the slider's thumb. The thumbnail isn't part of the player's state, so the
 * player doesn't render again when it changes.
 */
export function createSeekPreview(video: () => VideoHandle | null) {
  const changes = createEmitter<void>();
  let thumbnail: Thumbnail | undefined;
  let failedSheet: string | undefined;
  let isShown = false;

  function set(found: Thumbnail | undefined) {
    const next = found?.sheet === failedSheet ? undefined : found;
    if (isSame(thumbnail, next)) return;
    thumbnail = next;
    changes.emit();
  }

  return {
    subscribe: changes.subscribe,
    getThumbnail: () => thumbnail,
    /** Hides the thumbnails of a sheet that can't be loaded. */
    handleFailedSheet(sheet: string) {
      failedSheet = sheet;
      set(thumbnail);
    },
    handleShowThumbnail(position: number, show = true) {
      isShown = show;
      if (!show) set(undefined);
      // A thumbnail that arrives after the end of the drag is ignored.
      else video()?.preview(position, (found) => isShown && set(found));
    },
  };
}

export type SeekPreview = ReturnType<typeof createSeekPreview>;

/** For players without thumbnails. */
export const noSeekPreview: SeekPreview = createSeekPreview(() => null);
