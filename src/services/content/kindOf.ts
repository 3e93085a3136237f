import type { EditorialItem } from 'src/config/types';

import { isEditorial, isEditorialMetadata, isNowNextData, isPersonMetadata, isTvChannel } from './typeGuards';
import type { ContentMetadata, PersonMetadata } from './types';

export type ShownItem = ContentMetadata | EditorialItem | PersonMetadata;

export type ItemKind = 'editorial' | 'channel' | 'nowNext' | 'person' | 'content';

/** The kind of an item. Nothing in the client calls this function: screens call the type guards themselves. */
export function kindOf(item: ShownItem): ItemKind {
  // An item of the configuration always has the field `action`, but its value may be empty or of a rare type. So only
  // the existence of the field counts.
  if (isEditorial(item) || isEditorialMetadata(item)) return 'editorial';
  if (isPersonMetadata(item)) return 'person';
  if (isNowNextData(item)) return 'nowNext';
  return isTvChannel(item) ? 'channel' : 'content';
}
