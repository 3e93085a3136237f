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
  let isShown = false;

  function set(next: Thumbnail | undefined) {
    if (isSame(thumbnail, next)) return;
    thumbnail = next;
    changes.emit();
  }

  return {
    subscribe: changes.subscribe,
    getThumbnail: () => thumbnail,
    handleShowThumbnail(position: number, show = true) {
      isShown = show;
      if (!show) set(undefined);
      // A thumbnail that arrives after the end of the drag is ignored.
      else video()?.preview(position, (found) => isShown && set(found));
    },
  };
}

export type SeekPreview = ReturnType<typeof createSeekPreview>;
