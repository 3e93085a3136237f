import { useCallback, useState } from 'react';
import { warn } from 'src/platform/logger';
import type { ItemBookmarkIdType } from 'src/services/content/enumerations';
import { deleteStreamBookmarkRequest } from 'src/services/data-manager/bookmarks';
import { loggableError } from 'src/services/http/loggableError';
import {
  bookmarksSent,
  getBookmarkRequest,
  loadBookmarks,
  removeBookmark,
  saveBookmark,
} from 'src/store/bookmarks/loadBookmarks';

const SOURCE = 'useBookmarkDataManager';

/**
 * Returns functions that load, save and delete the user's bookmarks. The loaded bookmarks are in the store. The
 * functions never reject, and they do nothing for a guest. `isLoading` is true while a bookmark is being deleted.
 */
export function useBookmarkDataManager(
  onRemoved?: (type: ItemBookmarkIdType) => void,
  onRemoveFailed?: (error: unknown) => void,
) {
  const [isLoading, setIsLoading] = useState(false);

  const deleteBookmarkData = useCallback(
    async (type: ItemBookmarkIdType | undefined, id: string | undefined) => {
      const request = getBookmarkRequest();
      if (!request || !type || !id) return;
      setIsLoading(true);
      try {
        await bookmarksSent();
        await deleteStreamBookmarkRequest({ ...request, type, id });
        removeBookmark(id);
        await loadBookmarks();
        onRemoved?.(type);
      } catch (error) {
        onRemoveFailed?.(error);
        warn(SOURCE, loggableError(error));
      } finally {
        setIsLoading(false);
      }
    },
    [onRemoved, onRemoveFailed],
  );

  return { getBookmarkData: loadBookmarks, setBookmarkData: saveBookmark, deleteBookmarkData, isLoading };
}
