import type { Icon } from 'src/components/images/createIcon';
import { moviesIcon, seriesIcon } from 'src/components/images/icons';
import { ItemBookmarkIdType, MetadataTypes } from 'src/services/content/enumerations';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

export interface RemovalOption {
  /** A text key. */
  title: string;
  Icon: Icon;
  type: ItemBookmarkIdType;
}

const { REMOVE_ASSET_FROM_CONTINUE_WATCHING, REMOVE_SERIES_FROM_CONTINUE_WATCHING } = LANGUAGE_KEYS.REMOVE_BOOKMARK;

const removeAsset = { title: REMOVE_ASSET_FROM_CONTINUE_WATCHING, Icon: moviesIcon };
const removeSeries = {
  title: REMOVE_SERIES_FROM_CONTINUE_WATCHING,
  Icon: seriesIcon,
  type: ItemBookmarkIdType.SERIES,
};

export const optionEpisode: readonly RemovalOption[] = [
  { ...removeAsset, type: ItemBookmarkIdType.AIRING },
  removeSeries,
];
export const optionMovie: readonly RemovalOption[] = [{ ...removeAsset, type: ItemBookmarkIdType.ASSET }];
export const optionSeries: readonly RemovalOption[] = [removeSeries];

const optionsByItemType: ReadonlyMap<string | undefined, readonly RemovalOption[]> = new Map([
  [MetadataTypes.EPISODE, optionEpisode],
  [MetadataTypes.OTHER, optionMovie],
  [MetadataTypes.SERIES, optionSeries],
]);

/**
 * Returns what the user can remove from the row "Continue watching" with an item of this type: for an episode, that
 * episode alone or its whole series.
 */
export const removalOptionsOf = (itemType?: string) => optionsByItemType.get(itemType);
