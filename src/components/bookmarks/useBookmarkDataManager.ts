import { useCallback, useState } from 'react';
import { warn } from 'src/platform/logger';
import type { ItemBookmarkIdType } from 'src/services/content/enumerations';
import type { BookmarkToSave } from 'src/services/content/types';
import { deleteStreamBookmarkRequest } from 'src/services/data-manager/bookmarks';
import { failureFacts } from 'src/services/http/failureFacts';
import { bookmarkAccess, forgetBookmark, loadBookmarks, saveBookmark } from 'src/store/bookmarks/loadBookmarks';

const SOURCE = 'useBookmarkDataManager';

const NO_CONTENT = 204;

/**
 * Returns functions that load, save and delete the user's play positions. The loaded positions are in the store. The
 * functions never reject, and they do nothing for a guest.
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
      if (bookmarkAccess()) await busyWith(() => saveBookmark(data));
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
          forgetBookmark(id);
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
