import { useCallback, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import { useFavoritesDataManager } from 'src/components/favourites/useFavoritesDataManager';
import type { PageStyling } from 'src/config/types';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { withFavorite } from './withFavorite';

/**
 * The user's favourite channels. A star changes at once and turns back if the back end refuses. The back end takes whole
 * lists, so changes are sent one after the other, each on top of the newest list that is known to be saved.
 */
export function useFavoriteChannels(pageStyle: PageStyling) {
  const { data, getFavoritesList, updateFavoritesChannelList } = useFavoritesDataManager();
  const { showBanner } = useActionBanner();
  const isGuest = useSelector(selectIfUserIsGuest);
  const saved = useRef<readonly string[] | undefined>(undefined);
  const queue = useRef(Promise.resolve());
  const [shown, setShown] = useState<readonly string[]>();

  const reply = data?.channelIds;
  useEffect(() => {
    saved.current = reply;
    setShown(reply);
  }, [reply]);

  const setFavorite = useCallback(
    (channelId: string, isFavorite: boolean) => {
      // Without the list a change would replace it by one channel.
      if (!saved.current) return;
      setShown((current = []) => withFavorite(current, channelId, isFavorite));
      queue.current = queue.current.then(async () => {
        const list = withFavorite(saved.current ?? [], channelId, isFavorite);
        const isSaved = await updateFavoritesChannelList(list);
        if (isSaved) saved.current = list;
        else setShown((current = []) => withFavorite(current, channelId, !isFavorite));
        showBanner({
          pageStyle,
          icon: isSaved ? ActionBannerIcons.CHECKMARK : ActionBannerIcons.INFO,
          fillColor: isSaved ? 'transparent' : undefined,
          message: bannerText(isFavorite, isSaved),
        });
      });
    },
    [updateFavoritesChannelList, showBanner, pageStyle],
  );
  const loadFavorites = useCallback(() => {
    if (!isGuest) getFavoritesList();
  }, [isGuest, getFavoritesList]);
  return { favoriteIds: shown, setFavorite, loadFavorites };
}

function bannerText(isFavorite: boolean, isSaved: boolean): string {
  if (isSaved)
    return isFavorite ? 'CHANNEL_NOTIFICATION_ADD_TO_FAVORITES' : 'CHANNEL_NOTIFICATION_REMOVE_FROM_FAVORITES';
  return isFavorite
    ? UI_TEXT_KEYS.NOTIFICATION_ADD_ASSET_TO_FAVORITES_ERROR_BODY
    : UI_TEXT_KEYS.NOTIFICATION_REMOVE_ASSET_FROM_FAVORITES_ERROR_BODY;
}
