import type { EditorialItem } from 'src/config/types';

import { isEditorial, isEditorialMetadata, isNowNextData, isPersonMetadata, isTvChannel } from './typeGuards';
import type { ContentMetadata, PersonMetadata } from './types';

export type ShownItem = ContentMetadata | EditorialItem | PersonMetadata;

export type ItemKind = 'editorial' | 'channel' | 'nowNext' | 'person' | 'content';

/** What an item is, for everyone who draws it, opens it or offers something with it. */
export function kindOf(item: ShownItem): ItemKind {
  // Configured items count by having an action at all: some have an empty one, or one that few of them have.
  if (isEditorial(item) || isEditorialMetadata(item)) return 'editorial';
  if (isPersonMetadata(item)) return 'person';
  if (isNowNextData(item)) return 'nowNext';
  return isTvChannel(item) ? 'channel' : 'content';
}
