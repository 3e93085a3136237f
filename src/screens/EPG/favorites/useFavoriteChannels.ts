import { useCallback, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import { useFavoritesDataManager } from 'src/components/favorites/useFavoritesDataManager';
import type { PageStyling } from 'src/config/types';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface Change {
  channelId: string;
  isFavorite: boolean;
}

/**
 * Returns the user's favourite channels, and functions to change and to load them. A star changes at once, and changes
 * back if the back end rejects the change.
 */
export function useFavoriteChannels(pageStyle: PageStyling) {
  const { getFavoritesList, updateFavoritesChannelList } = useFavoritesDataManager();
  const { showBanner } = useActionBanner();
  const isGuest = useSelector(selectIfUserIsGuest);
  const store = useStore<StoreState>();
  const saved = useRef<readonly string[] | undefined>(undefined);
  const savedFor = useRef<string | undefined>(undefined);
  const unsaved = useRef<readonly Change[]>([]);
  // The back end only accepts whole lists, so changes are sent one after the other, each based on the latest saved
  // list. Requests for the list wait in the same queue, because an outdated list could arrive after a change and undo
  // it.
  const queue = useRef(Promise.resolve());
  const [favoriteIds, setFavoriteIds] = useState<readonly string[]>();

  const show = useCallback(() => setFavoriteIds(unsaved.current.reduce(withChange, saved.current ?? [])), []);

  const refresh = useCallback(
    async (profile = selectActiveProfile(store.getState())) => {
      const response = await getFavoritesList(profile);
      // If the request fails, the known list stays, unless it belongs to another profile.
      if (response?.channelIds || savedFor.current !== profile?.id) saved.current = response?.channelIds;
      savedFor.current = profile?.id;
    },
    [store, getFavoritesList],
  );

  const setFavorite = useCallback(
    (channelId: string, isFavorite: boolean) => {
      const change = { channelId, isFavorite };
      // Another profile may be active before this change is sent. It must not get this profile's list.
      const profile = selectActiveProfile(store.getState());
      unsaved.current = [...unsaved.current, change];
      show();
      queue.current = queue.current.then(async () => {
        // If the saved list is unknown, it is loaded first, because a list with this channel alone would replace it.
        if (!saved.current || savedFor.current !== profile?.id) await refresh(profile);
        const list = saved.current && withChange(saved.current, change);
        const isSaved = !!list && (await updateFavoritesChannelList(list, profile));
        if (isSaved) saved.current = list;
        unsaved.current = unsaved.current.filter((other) => other !== change);
        show();
        showBanner({
          pageStyle,
          icon: isSaved ? ActionBannerIcons.CHECKMARK : ActionBannerIcons.INFO,
          fillColor: isSaved ? 'transparent' : undefined,
          message: bannerText(isFavorite, isSaved),
        });
      });
    },
    [store, updateFavoritesChannelList, refresh, show, showBanner, pageStyle],
  );
  const loadFavorites = useCallback(() => {
    if (isGuest) return;
    queue.current = queue.current.then(() => refresh()).then(show);
  }, [isGuest, refresh, show]);
  return { favoriteIds, setFavorite, loadFavorites };
}

/** Returns the list of favourites after a change. A new favourite is added at the end. */
function withChange(channelIds: readonly string[], { channelId, isFavorite }: Change): string[] {
  const others = channelIds.filter((id) => String(id) !== channelId);
  return isFavorite ? [...others, channelId] : others;
}

function bannerText(isFavorite: boolean, isSaved: boolean): string {
  if (isSaved)
    return isFavorite ? 'CHANNEL_NOTIFICATION_ADD_TO_FAVORITES' : 'CHANNEL_NOTIFICATION_REMOVE_FROM_FAVORITES';
  return isFavorite
    ? UI_TEXT_KEYS.NOTIFICATION_ADD_ASSET_TO_FAVORITES_ERROR_BODY
    : UI_TEXT_KEYS.NOTIFICATION_REMOVE_ASSET_FROM_FAVORITES_ERROR_BODY;
}
