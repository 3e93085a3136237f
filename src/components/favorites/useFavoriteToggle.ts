import { useEffect, useRef, useState } from 'react';
import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import type { PageStyling } from 'src/config/types';
import { getFavoriteType, isInFavorites } from 'src/services/content/favorites';
import { getActionBannerMessage } from 'src/services/content/itemTexts';
import type { ContentMetadata } from 'src/services/content/types';
import { SWRVE_ADDED_TO_FAVORITES, SWRVE_REMOVED_FROM_FAVORITES } from 'src/tracking/events/eventNames';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { useFavoriteStatusChangeTrack } from './useFavoriteStatusChangeTrack';
import { useFavoritesDataManager } from './useFavoritesDataManager';

interface ToggledItem {
  item: ContentMetadata;
  pageStyle: PageStyling;
  /** Where the user has chosen the item, for analytics. */
  prevScreen?: string;
  stripeTitle?: string;
}

/**
 * Returns whether an item is a favourite, and the function that adds it to the favourites or removes it. A banner shows
 * the result.
 */
export function useFavoriteToggle({ item, pageStyle, prevScreen, stripeTitle }: ToggledItem) {
  const { data, getFavoritesList, addToFavorites, removeFromFavorites } = useFavoritesDataManager();
  const { showBanner } = useActionBanner();
  const track = useFavoriteStatusChangeTrack(item, prevScreen, stripeTitle);
  const [isFavorite, setIsFavorite] = useState(false);
  const isChanging = useRef(false);
  /**
   * The id of the item that the user has added or removed last. A list that was requested before this change may arrive
   * after it, so lists no longer decide whether this item is a favourite.
   */
  const changedId = useRef<string>(undefined);
  const { favoriteType, id } = getFavoriteType(item);

  useEffect(() => {
    if (id) void getFavoritesList();
  }, [getFavoritesList, id]);

  useEffect(() => {
    if (data && getFavoriteType(item).id !== changedId.current) setIsFavorite(isInFavorites(item, data));
  }, [data, item]);

  const toggle = async () => {
    if (isChanging.current) return;
    isChanging.current = true;
    try {
      await (isFavorite ? removeFromFavorites : addToFavorites)(id, favoriteType);
      changedId.current = id;
      setIsFavorite(!isFavorite);
      track(isFavorite ? SWRVE_REMOVED_FROM_FAVORITES : SWRVE_ADDED_TO_FAVORITES);
      showBanner({
        message: getActionBannerMessage(!isFavorite, item),
        icon: ActionBannerIcons.CHECKMARK,
        fillColor: 'transparent',
        pageStyle,
      });
    } catch {
      const message = isFavorite
        ? UI_TEXT_KEYS.NOTIFICATION_REMOVE_ASSET_FROM_FAVORITES_ERROR_BODY
        : UI_TEXT_KEYS.NOTIFICATION_ADD_ASSET_TO_FAVORITES_ERROR_BODY;
      showBanner({ message, pageStyle });
    } finally {
      isChanging.current = false;
    }
  };

  return { isFavorite, toggle };
}
