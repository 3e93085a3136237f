import { useCallback, useEffect, useRef, useState } from 'react';
import type { TileItem } from 'src/components/tiles/Tile';
import type { ModuleSource } from 'src/config/types';
import { useStripeDataManager } from 'src/services/data-manager/hooks/useStripeDataManager';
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

/** A list that loads page by page, and from the start again when what the viewer may see changes. */
export function useListItems({ sources, template, searchTerm }: ListRequest) {
  const { getStripeData } = useStripeDataManager();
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
    reload();
    return () => {
      latestLoad.current++;
    };
  }, [reload]);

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
