import type { ContentMetadata } from 'src/services/content/types';
import type { DerivedState } from './derivedState';

/**
 * How a new item in the store relates to the item that the player shows. `same`: it is the same item, perhaps with
 * newer data. `goesOn`: it is a new item, but nothing has to be stopped, because the running stream also belongs to it
 * or because no item has played yet. `another`: the player must stop the current item and play the new one.
 */
export type ItemChange = 'same' | 'goesOn' | 'another';

export function itemChange(
  item: ContentMetadata,
  currentItem: ContentMetadata | undefined,
  { isLive, channelId }: Pick<DerivedState, 'isLive' | 'channelId'>,
): ItemChange {
  if (!currentItem) return 'goesOn';
  if (item.id === currentItem.id) return 'same';
  // There are two cases in which the running stream also belongs to the new item. An item with `ignoreCast` already
  // plays on the receiver. And while a live programme plays, the new item can be the programme's channel.
  return item.ignoreCast || (isLive && item.id === channelId) ? 'goesOn' : 'another';
}
