import type { EditorialItem } from 'src/config/types';

import { isEditorial, isEditorialMetadata, isNowNextData, isPersonMetadata, isTvChannel } from './typeGuards';
import type { ContentMetadata, NowNextData, PersonMetadata } from './types';

export type ShownItem = ContentMetadata | EditorialItem | PersonMetadata;

export type ItemKind = 'editorial' | 'channel' | 'nowNext' | 'person' | 'content';

interface ItemsByKind {
  editorial: EditorialItem;
  channel: ContentMetadata;
  nowNext: NowNextData;
  person: PersonMetadata;
  content: ContentMetadata;
}

/** What an item is, for everyone who draws it, opens it or offers something with it. */
export function kindOf(item: ShownItem): ItemKind {
  // Configured items count by having an action at all: some have an empty one, or one that few of them have.
  if (isEditorial(item) || isEditorialMetadata(item)) return 'editorial';
  if (isPersonMetadata(item)) return 'person';
  if (isNowNextData(item)) return 'nowNext';
  return isTvChannel(item) ? 'channel' : 'content';
}

/** The same as a question, after which the item has the kind's own type. */
export const isKind = <Kind extends ItemKind>(item: ShownItem, kind: Kind): item is ItemsByKind[Kind] =>
  kindOf(item) === kind;
