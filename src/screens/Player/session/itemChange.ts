import type { ContentMetadata } from 'src/services/content/types';
import type { PlayerFacts } from './playerFacts';

/**
 * How a new item in the store relates to the item that the player shows. `same`: it is the same item, perhaps with
 * newer data. `goesOn`: the running stream continues under this item, or nothing has played yet, so there is nothing to
 * end. `another`: it replaces the current item.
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
