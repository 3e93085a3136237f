import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import type { TileItem } from 'src/components/tiles/Tile';
import type { ModuleSource } from 'src/config/types';
import { selectUserEntitlementTag } from 'src/store/user/selectors';
import { LIST_START, type ListPosition, loadListPage } from './loadListPage';

interface ListRequest {
  /** Must stay the same record as long as the list does. */
  sources: readonly ModuleSource[];
  template?: string;
  searchTerm?: string;
}

interface LoadedList {
  items: TileItem[];
  next?: ListPosition;
  status: 'loading' | 'loaded' | 'failed';
}

const emptyList: LoadedList = { items: [], status: 'loading' };

/** Loads a list page by page. It starts again for other sources, another search term or a new sign-on. */
export function useListItems({ sources, template, searchTerm }: ListRequest) {
  const { getStripeData } = useStripeDataManager();
  const isSignedOn = !!useSelector(selectUserEntitlementTag);
  const [list, setList] = useState(emptyList);
  const latestLoad = useRef(0);

  const load = useCallback(
    async (position: ListPosition, items: TileItem[]) => {
      const thisLoad = ++latestLoad.current;
      const finish = (result: LoadedList) => {
        if (thisLoad === latestLoad.current) setList(result);
      };
      setList({ items, status: 'loading' });
      try {
        const page = await loadListPage(sources, position, (datasource, offset) =>
          getStripeData({ datasource, offset, template, searchTerm }),
        );
        finish({ items: [...items, ...page.items], next: page.next, status: 'loaded' });
      } catch {
        finish({ items, next: position, status: 'failed' });
      }
    },
    [getStripeData, sources, template, searchTerm],
  );

  const reload = useCallback(() => load(LIST_START, []), [load]);

  useEffect(() => {
    // During a logout the pages are still mounted for a moment after the session has ended.
    if (!isSignedOn) return;
    reload();
    return () => {
      latestLoad.current++;
    };
  }, [isSignedOn, reload]);

  const { items, next, status } = list;
  return {
    items,
    status,
    reload,
    loadMore: () => {
      if (next && status === 'loaded') load(next, items);
    },
    retry: () => load(next ?? LIST_START, items),
  };
}
