import { listeners } from 'src/platform/listeners';
import type { PreviewTile, VideoHandle } from 'src/platform/video/types';

const isSame = (one?: PreviewTile, other?: PreviewTile) =>
  one?.sheet === other?.sheet && one?.column === other?.column && one?.row === other?.row;

/** Which small picture stands over the slider's thumb. The player isn't drawn anew for it. */
export function createSeekPreview(video: () => VideoHandle | null) {
  const changes = listeners<void>();
  let tile: PreviewTile | undefined;
  let isShown = false;

  function set(next: PreviewTile | undefined) {
    if (isSame(tile, next)) return;
    tile = next;
    changes.tell();
  }

  return {
    subscribe: changes.add,
    getTile: () => tile,
    handleShowThumbnail(position: number, show = true) {
      isShown = show;
      if (!show) set(undefined);
      // A picture may come after the drag has ended.
      else video()?.preview(position, (found) => isShown && set(found));
    },
  };
}

export type SeekPreview = ReturnType<typeof createSeekPreview>;
