import type { TileItem } from 'src/components/tiles/Tile';
import type { DataSource, ModuleSource } from 'src/config/types';
import type { StripeData } from 'src/services/content/types';

/** Where the next page starts: a source, and how many of its items have been loaded. */
export interface ListPosition {
  source: number;
  offset: number;
}

export interface ListPage {
  items: TileItem[];
  /** Absent after the last page. */
  next?: ListPosition;
}

export const LIST_START: ListPosition = { source: 0, offset: 0 };

type RequestItems = (dataSource: DataSource, offset: number) => Promise<StripeData | null>;

/** The list's next items: single editorial items up to and including one page of a back-end list. */
export async function loadListPage(
  sources: readonly ModuleSource[],
  position: ListPosition,
  requestItems: RequestItems,
): Promise<ListPage> {
  const items: TileItem[] = [];
  for (let index = position.source; index < sources.length; index++) {
    const { editorialItem, dynamicDataSource } = sources[index] as ModuleSource;
    if (editorialItem) items.push(editorialItem);
    if (!dynamicDataSource) continue;

    const offset = index === position.source ? position.offset : 0;
    const reply = await requestItems(dynamicDataSource, offset);
    const received = reply?.items ?? [];
    const most = Number(dynamicDataSource.params?.size) || Number.POSITIVE_INFINITY;
    items.push(...received.slice(0, most - offset).filter(Boolean));

    const read = offset + received.length;
    const hasMore = received.length > 0 && read < Math.min(most, reply?.total_items ?? 0);
    if (hasMore) return { items, next: { source: index, offset: read } };
    if (items.length > 0 && index + 1 < sources.length) return { items, next: { source: index + 1, offset: 0 } };
  }
  return { items };
}
