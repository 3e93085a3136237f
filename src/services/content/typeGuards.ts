/** Type guards for the kinds of content items. A field with the value null counts as present. */
import type { EditorialItem } from 'src/config/types';
import { ItemTypes, MetadataTypes } from './enumerations';
import type { ContentMetadata, NowNextData, PersonMetadata, ShownItem } from './types';

type MaybeItem = ShownItem | null | undefined;
/**
 * A content item in which the tested fields exist. If a type guard said only `ContentMetadata`, TypeScript would
 * conclude that an item that fails the test is no content item at all.
 */
type With<Field extends keyof ContentMetadata> = ContentMetadata & Required<Pick<ContentMetadata, Field>>;

const isPresent = (item: MaybeItem, ...fields: string[]) =>
  !!item && fields.every((field) => (item as Record<string, unknown>)[field] !== undefined);

const hasType =
  (...types: string[]) =>
  (item: MaybeItem): item is With<'type'> =>
    !!item?.type && types.includes(item.type);

const comesFrom =
  (itemType: ItemTypes) =>
  (item: MaybeItem): item is With<'item_type'> =>
    (item as ContentMetadata | undefined)?.item_type === itemType;

export const isVodData = comesFrom(ItemTypes.VOD);
export const isEpgData = comesFrom(ItemTypes.EPG);

export const isProgramMetadata = hasType(MetadataTypes.PROGRAM);
export const isEpisodeOrProgram = hasType(MetadataTypes.PROGRAM, MetadataTypes.EPISODE, MetadataTypes.SERIES);
export const isTvChannel = hasType(MetadataTypes.TV_CHANNEL);
export const isSeries = hasType(MetadataTypes.SERIES);
export const isEpisode = hasType(MetadataTypes.EPISODE);

export const isNowNextData = (item: MaybeItem): item is NowNextData => isPresent(item, 'now', 'next');
export const isCoreContentMetadata = (item: MaybeItem): item is With<'images' | 'title' | 'release_year'> =>
  isPresent(item, 'images', 'title', 'release_year');
export const isMixedVodContentMetadata = (item: MaybeItem): item is With<'images' | 'title'> =>
  isPresent(item, 'images', 'title');
export const isPersonMetadata = (item: MaybeItem): item is PersonMetadata => isPresent(item, 'first_name');

const EDITORIAL_ACTIONS = [
  'PAGE_LINK',
  'DEEPLINK',
  'NO_ACTION',
  'INTENT',
  'APP_LINK',
  'PAGE_LINK_WITH_TEASER',
  'PLAY_VIDEO',
  'OPEN_POP_UP',
  'OPEN_TEXT_PAGE',
];

export function isEditorialMetadata(item: MaybeItem): item is EditorialItem {
  const editorial = item as EditorialItem | undefined;
  return EDITORIAL_ACTIONS.includes(editorial?.action?.type ?? '') || editorial?.type === MetadataTypes.EDITORIAL;
}

/** Whether an item is an editorial item of the configuration. Content items of the back end have no `action`. */
export const isEditorial = (item: object) => Object.hasOwn(item, 'action');
