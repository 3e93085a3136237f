import { useCallback, useState } from 'react';
import { useStore } from 'react-redux';
import { LoginRequiredDialog } from 'src/components/login/LoginRequiredDialog';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import { isPersonMetadata } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import { SCREEN } from 'src/services/navigation/screens';
import { showPlayer } from 'src/store/player/actions';
import type { StoreState } from 'src/store/state';
import { selectIfMayWatchLive } from 'src/store/user/selectors';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import type { ScreenNavigation } from '../../screenProps';

/** Returns the functions that handle a press on a card of the grid, and the dialog that asks the user to log in. */
export function useCollectionPress(navigation: ScreenNavigation, title: string | undefined) {
  const store = useStore<StoreState>();
  const [refused, setRefused] = useState<ChannelMetadata>();

  /**
   * Plays a channel, or asks the user to log in first. After the login, the channel doesn't play automatically, because
   * the user may want another one by then.
   */
  const playChannel = useCallback(
    (channel: ChannelMetadata) => {
      if (!selectIfMayWatchLive(store.getState())) setRefused(channel);
      else store.dispatch(showPlayer({ videoItem: channel, swrveData: { playedFrom: title } }));
    },
    [store, title],
  );
  const openChannel = useCallback(
    ({ id: channelId, title: channelTitle }: ChannelMetadata) => {
      if (channelId && channelTitle) {
        navigation.navigate(SCREEN.CHANNEL_DETAILS, { title: channelTitle, channelId });
      }
    },
    [navigation],
  );
  const openDetails = useCallback(
    (item: TileItem) => {
      if (isPersonMetadata(item)) return;
      TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE, { from: 'Collection Page' });
      navigation.navigate(SCREEN.DETAILS, { item: item as ContentMetadata, prevScreen: title });
    },
    [navigation, title],
  );
  const loginDialog = refused && <LoginRequiredDialog show item={refused} onCancel={() => setRefused(undefined)} />;
  return { playChannel, openChannel, openDetails, loginDialog };
}
