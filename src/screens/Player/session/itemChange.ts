import type { ContentMetadata } from 'src/services/content/types';
import type { PlayerFacts } from './playerFacts';

/**
 * How a new item in the store relates to the item that the player shows. `same`: it is the same item, perhaps with
 * newer data. `goesOn`: the running stream belongs to the new item as well, or no item has played yet. In both cases,
 * nothing has to be stopped. `another`: the player must stop the current item and play the new one.
 */
export type ItemChange = 'same' | 'goesOn' | 'another';

export function itemChange(
  item: ContentMetadata,
  currentItem: ContentMetadata | undefined,
  { isLive, channelId }: Pick<PlayerFacts, 'isLive' | 'channelId'>,
): ItemChange {
  if (!currentItem) return 'goesOn';
  if (item.id === currentItem.id) return 'same';
  // `ignoreCast` marks an item that already plays. For a live programme, the store may contain its channel instead.
  return item.ignoreCast || (isLive && item.id === channelId) ? 'goesOn' : 'another';
}
