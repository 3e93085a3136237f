import { useCallback, useState } from 'react';
import { warn } from 'src/platform/logger';
import type { ItemBookmarkIdType } from 'src/services/content/enumerations';
import {
  type BookmarkToSave,
  deleteStreamBookmarkRequest,
  setStreamBookmarkRequest,
} from 'src/services/data-manager/bookmarks';
import { failureFacts } from 'src/services/http/failureFacts';
import { bookmarkAccess, loadBookmarks, noteBookmark, readBookmarks } from 'src/store/bookmarks/loadBookmarks';

const SOURCE = 'useBookmarkDataManager';

/** The back end lists a saved position only a moment later. */
const SAVED_AFTER_MS = 200;
const NO_CONTENT = 204;

/**
 * Reads, saves and deletes play positions. The store gets the back end's own list after every change. All operations
 * resolve with nothing, also when they fail, and do nothing for a guest.
 */
export function useBookmarkDataManager(
  onRemoved?: (type: ItemBookmarkIdType) => void,
  onRemoveFailed?: (error: unknown) => void,
) {
  const [isLoading, setIsLoading] = useState(false);

  const busyWith = useCallback(async (work: () => Promise<unknown>) => {
    setIsLoading(true);
    await work().finally(() => setIsLoading(false));
  }, []);

  const getBookmarkData = useCallback(async () => {
    if (bookmarkAccess()) await busyWith(loadBookmarks);
  }, [busyWith]);

  const setBookmarkData = useCallback(
    async (data: BookmarkToSave) => {
      const access = bookmarkAccess();
      if (access) await busyWith(() => save({ ...access, data }));
    },
    [busyWith],
  );

  const deleteBookmarkData = useCallback(
    async (type: ItemBookmarkIdType | undefined, id: string | undefined) => {
      const access = bookmarkAccess();
      if (!access || !type || !id) return;
      await busyWith(async () => {
        try {
          const { status } = await deleteStreamBookmarkRequest({ ...access, type, id });
          if (status === NO_CONTENT) await loadBookmarks();
        } catch (error) {
          onRemoveFailed?.(error);
          warn(SOURCE, failureFacts(error));
          return;
        }
        onRemoved?.(type);
      });
    },
    [busyWith, onRemoved, onRemoveFailed],
  );

  return { getBookmarkData, setBookmarkData, deleteBookmarkData, isLoading };
}

async function save(request: Parameters<typeof setStreamBookmarkRequest>[0]) {
  const { currentPosition, assetId, airingId } = request.data;
  noteBookmark({ currentPosition, assetId, airingId });
  try {
    await setStreamBookmarkRequest(request);
    // Goes on when the player that saved is gone: the tiles behind it show the new position.
    setTimeout(() => readBookmarks().catch(() => {}), SAVED_AFTER_MS);
  } catch (error) {
    warn(SOURCE, failureFacts(error));
  }
}
