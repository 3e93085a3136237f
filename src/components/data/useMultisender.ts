import { useEffect } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { RemoteMediaClient } from 'src/platform/cast/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { isUnpaid, type Purchase } from 'src/services/content/activePurchase';
import { PlaybackTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import { navigateToScreen, replaceWithTabScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { setPlayer, showPlayer } from 'src/store/player/actions';
import type { PlayerItemConfig } from 'src/store/player/types';
import type { StoreState } from 'src/store/state';
import { loadPurchases } from 'src/store/stripe/loadPurchases';
import { selectChannels, selectPurchasedContent } from 'src/store/stripe/selectors';
import { selectIfMayWatchLive } from 'src/store/user/selectors';
import { useDetailPageDataManager } from './useDetailPageDataManager';

/** Describes the item that the receiver plays. These values come from the phone that started the playback. */
interface CastItemData {
  channelId?: string;
  contentType?: string;
  itemType?: string;
  assetId?: string;
  seriesId?: string;
  season_no?: number;
  episode_no?: number;
}

interface Multisender {
  client?: Pick<RemoteMediaClient, 'getMediaStatus'> | null;
  setIsModalVisible: (visible: boolean) => void;
  /** Whether to open the player. Pass false if the player is already open, so that only its item changes. */
  shouldNavigate?: boolean;
}

/** Opens the player with what a cast receiver plays, even if another phone has started it. */
export function useMultisender({ client, setIsModalVisible, shouldNavigate = true }: Multisender) {
  const dispatch = useDispatch();
  const store = useStore<StoreState>();
  const { data, getDetailsData } = useDetailPageDataManager();

  const play = (config: PlayerItemConfig) => {
    setIsModalVisible(false);
    dispatch(shouldNavigate ? showPlayer(config) : setPlayer(config));
  };

  const playDetails = useStableCallback(async (details: ContentMetadata) => {
    const isUnpaidHere = (purchases: readonly Purchase[] | undefined) => isUnpaid(details, purchases, Date.now());
    // The receiver may play something that another account has paid for. If the user's own account hasn't paid for it,
    // the details page opens instead of the player. Otherwise this device would continue an unpaid item after the user
    // has disconnected from the receiver.
    if (isUnpaidHere(selectPurchasedContent(store.getState())) && isUnpaidHere(await loadPurchases())) {
      setIsModalVisible(false);
      if (shouldNavigate) navigateToScreen(SCREEN.DETAILS, { item: details });
      else replaceWithTabScreen(SCREEN.DETAILS, { item: details });
      return;
    }
    play({ videoItem: { ...details, ignoreCast: true }, playbackType: PlaybackTypes.movie });
  });
  useEffect(() => {
    if (data) void playDetails(data);
  }, [data]);

  const openMultisenderCast = async () => {
    const media = (await client?.getMediaStatus())?.mediaInfo;
    if (!media) return;
    // When the user disconnects from the receiver, this device continues the playback. So guests and users abroad can't
    // join, because they can't play anything on this device.
    if (!selectIfMayWatchLive(store.getState())) {
      setIsModalVisible(false);
      navigateToScreen(SCREEN.LOGIN_REQUIRED_DIALOG, { show: true });
      return;
    }
    const itemData: CastItemData = media.customData ?? {};
    if (media.streamType === 'LIVE') {
      const channel = selectChannels(store.getState()).items.find(({ id }) => id === itemData.channelId);
      if (channel) play({ videoItem: { ...channel, ignoreCast: true }, nowNextItem: channel });
      return;
    }
    await getDetailsData({
      item: {
        item_type: itemData.contentType,
        type: itemData.itemType,
        id: itemData.assetId,
        series_id: itemData.seriesId,
        episode_no: itemData.episode_no,
        season_no: itemData.season_no,
      },
    });
  };

  return { openMultisenderCast };
}
