import type { ContentMetadata } from 'src/services/content/types';
import type { PlayerFacts } from './playerFacts';

/**
 * What the store's item is to the player's own: the same one, perhaps in a newer record; one that goes on with what runs
 * (or starts it), so that there is nothing to take leave of; or another one in its place.
 */
export type ItemChange = 'same' | 'goesOn' | 'another';

export function itemChange(
  item: ContentMetadata,
  currentItem: ContentMetadata | undefined,
  { isLive, channelId }: Pick<PlayerFacts, 'isLive' | 'channelId'>,
): ItemChange {
  if (!currentItem) return 'goesOn';
  if (item.id === currentItem.id) return 'same';
  // What runs already is marked so. For a live programme, the store may name its channel.
  return item.ignoreCast || (isLive && item.id === channelId) ? 'goesOn' : 'another';
}
