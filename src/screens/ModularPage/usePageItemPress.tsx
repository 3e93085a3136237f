import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { type BlockReason, getBlockReason } from 'src/components/playback/getBlockReason';
import { usePlayAfterLogin } from 'src/components/playback/usePlayAfterLogin';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { AppModuleConfig, EditorialItem } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import { SCREEN } from 'src/services/navigation/screens';
import { showPlayer } from 'src/store/player/actions';
import { selectAgeLimit } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectChannelById } from 'src/store/stripe/selectors';
import { selectIfMayWatchLive } from 'src/store/user/selectors';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import type { ScreenNavigation } from '../screenProps';
import { useEditorialItemPress } from './editorial/useEditorialItemPress';
import { getPressAction } from './getPressAction';
import { PlaybackBlockedDialog } from './PlaybackBlockedDialog';

const viewerOf = (state: StoreState) => ({
  mayWatchLive: selectIfMayWatchLive(state),
  ageLimit: selectAgeLimit(state),
});

/**
 * Returns the functions that handle a press on a tile of the page, and the dialogs that they may open. The functions
 * don't change while the page is open, so that its tiles don't render again.
 */
export function usePageItemPress(navigation: ScreenNavigation, pageTitle: string) {
  const store = useStore<StoreState>();
  const pressEditorialItem = useEditorialItemPress({ navigation });
  const { checkLogin, loginDialog, closeLoginDialog } = usePlayAfterLogin();
  const [blockReason, setBlockReason] = useState<BlockReason>();

  // Prevents that two quick presses start two playbacks. Presses count again when the player has closed and the page
  // has the focus.
  const isStarting = useRef(false);
  useFocusEffect(
    useCallback(() => {
      isStarting.current = false;
    }, []),
  );

  /** Plays live TV, if the viewer is allowed to watch it. */
  const play = useCallback(
    (videoItem: ContentMetadata, nowNextItem?: ContentMetadata, rowTitle?: string) => {
      // `checkLogin` runs again here, because this function also plays what a guest chose before signing in. Only the
      // sign-in may have shown that the user is abroad, and `checkLogin` refuses such users.
      if (!checkLogin(videoItem)) return;
      const reason = getBlockReason(videoItem, selectAgeLimit(store.getState()));
      if (reason) return setBlockReason(reason);
      isStarting.current = true;
      const swrveData = { playedFrom: pageTitle, stripeName: rowTitle };
      store.dispatch(showPlayer({ videoItem, nowNextItem, swrveData }));
    },
    [store, pageTitle, checkLogin],
  );

  const onItemPress = useCallback(
    (item: TileItem, { title: rowTitle }: Pick<AppModuleConfig, 'title'>) => {
      if (isStarting.current) return;
      const content = item as ContentMetadata;
      const state = store.getState();
      const action = getPressAction(item, viewerOf(state), Date.now(), selectChannelById(content.channel_id)(state));
      switch (action.type) {
        case 'login':
          return void checkLogin(content);
        case 'editorial':
          return pressEditorialItem(item as EditorialItem, pageTitle, rowTitle);
        case 'blocked':
          return setBlockReason(action.blockReason);
        case 'play':
          TimeTrackingService.startTrackTime(
            EventName.PLAY,
            { type: 'LIVE OTT', info: 'Channel start' },
            NewRelicKPIKeys.PLAY_LIVE_OTT_CHANNEL_START,
          );
          return play(action.item, content, rowTitle);
        case 'details':
          TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE, { from: pageTitle || 'Modular Page' });
          return navigation.navigate(SCREEN.DETAILS, { item: content, prevScreen: pageTitle, stripeTitle: rowTitle });
      }
    },
    [store, navigation, pageTitle, pressEditorialItem, checkLogin, play],
  );

  const dialogs = (
    <>
      <PlaybackBlockedDialog blockReason={blockReason} onClose={() => setBlockReason(undefined)} />
      {loginDialog}
    </>
  );
  return { onItemPress, play, dialogs, closeLoginDialog };
}
