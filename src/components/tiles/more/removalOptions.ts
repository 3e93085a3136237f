import type { Icon } from 'src/components/images/createIcon';
import { moviesIcon, seriesIcon } from 'src/components/images/icons';
import { ItemBookmarkIdType, MetadataTypes } from 'src/services/content/enumerations';
import { isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

export interface RemovalOption {
  /** A text key. */
  title: string;
  Icon: Icon;
  type: ItemBookmarkIdType;
}

const { REMOVE_ASSET_FROM_CONTINUE_WATCHING, REMOVE_SERIES_FROM_CONTINUE_WATCHING } = LANGUAGE_KEYS.REMOVE_BOOKMARK;

/** The player saves the position of a broadcast as that of an airing, whether it is an episode or not. */
const removeItem = (item: ContentMetadata): RemovalOption => ({
  title: REMOVE_ASSET_FROM_CONTINUE_WATCHING,
  Icon: moviesIcon,
  type: isVodData(item) ? ItemBookmarkIdType.ASSET : ItemBookmarkIdType.AIRING,
});

const removeSeries: RemovalOption = {
  title: REMOVE_SERIES_FROM_CONTINUE_WATCHING,
  Icon: seriesIcon,
  type: ItemBookmarkIdType.SERIES,
};

/**
 * Returns what the user can remove from the row "Continue watching" with an item: for an episode, that episode alone or
 * its whole series. Undefined for kinds of items that are never in this row.
 */
export function removalOptionsOf(item: ContentMetadata): readonly RemovalOption[] | undefined {
  switch (item.type) {
    case MetadataTypes.EPISODE:
      return [removeItem(item), removeSeries];
    case MetadataTypes.OTHER:
      return [removeItem(item)];
    case MetadataTypes.SERIES:
      return [removeSeries];
    default:
      return undefined;
  }
}
