import { isAndroid } from 'src/platform/os';
import type { ContentMetadata } from 'src/services/content/types';
import { PiPState } from 'src/services/playback/playerConstants';
import { hidePlayer, setPlayer } from 'src/store/player/actions';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { SWRVE_VIDEO_END } from 'src/tracking/events/eventNames';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EventName } from 'src/tracking/timing/timingNames';
import type { Player, PlayerOperations } from './player';

/**
 * How long the next episode isn't offered after an item has ended. During this time, the data of the ended item could
 * open the offer again.
 */
const DISMISSED_MS = 1000;

/** Operations that end the current item: to play another one, to open its detail page, or to close the player. */
export function closingOperations(player: Player) {
  const { ports } = player;

  /**
   * Reports the end of the current item and saves its position. Call it first, because the other steps clear the state
   * that it reads.
   */
  function endCurrentItem(position?: number) {
    player.track(SWRVE_VIDEO_END);
    player.saveBookmarkIfNeeded(position);
  }

  function prepareForNewSession(stopCast = true) {
    player.skipping.reset();
    player.cancelLookups();
    ports.kit.onAdEvent({ type: 'breakEnd' });
    player.set({
      currentItem: undefined,
      liveProgram: undefined,
      url: undefined,
      source: undefined,
      // The next video reports its own AirPlay state.
      hasAirPlay: false,
      lastLiveChannelId: '',
      daiRetryCount: 0,
      videoDuration: 0,
      playerCurrentTime: 0,
      pictureOnAirAt: undefined,
      videoDidEnd: false,
      isPaused: true,
      pausedByUser: false,
      playerPausedTimeStamp: undefined,
      readyToPlay: false,
      errorMessage: undefined,
      isUnplayable: false,
      isAutoplay: false,
      isStartOver: false,
      isStartOverAvailable: false,
      castStartOverPosition: undefined,
      showBingeWatching: false,
      showSeasons: false,
      isMiniGuideUp: false,
      isVisible: false,
      shouldMoveThumb: true,
    });
    player.later(DISMISSED_MS, () => player.set({ isBingeDismissed: false }));
    if (stopCast) void player.state.castClient?.stop().catch(() => {});
  }

  function goBack() {
    if (ports.navigation.canGoBack()) ports.navigation.goBack();
    else ports.navigation.openRoot();
  }

  function leaveScreen(afterClose?: () => void) {
    if (isAndroid()) ports.pictureInPicture.setPipPlayStatus(false);
    if (afterClose) afterClose();
    else if (ports.navigation.isFocused()) goBack();
    ports.leaveFullScreen();
  }

  function closePlayer(position?: number, afterClose?: () => void) {
    if (player.state.isClosing) return;
    player.set({ isClosing: true });
    endCurrentItem(position);
    ports.kit.closeConcurrencySession();
    // Another phone's playback on the receiver continues.
    if (player.state.castClient) ports.cast.stopOwnMedia();
    prepareForNewSession(false);
    player.set({ adItem: undefined, nielsenDuration: 0, isCatchup: false });
    ports.kit.onDeviceLimitReset();
    ports.store.dispatch(hidePlayer());
    // Normally a timer lets the blank screen render before the page changes. After the user has closed Android's
    // picture-in-picture window, the page changes at once: the app is then in the background, where a timer waits until
    // the app is opened again. If a link opened the app, the timer would close the page of that link.
    if (player.state.pipState === PiPState.CLOSE) leaveScreen(afterClose);
    else setTimeout(() => leaveScreen(afterClose), 0);
  }

  function openDetailPage(item: ContentMetadata, isSlicesItem: boolean) {
    if (!ports.navigation.cameFromDetails(item) || !isSlicesItem) {
      TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE, { from: 'Player' });
      ports.navigation.replaceWithDetails(item);
    } else {
      goBack();
    }
  }

  return {
    endCurrentItem,
    prepareForNewSession,
    closePlayer,

    onInfo() {
      const { liveProgram, currentItem } = player.state;
      const { isLive, liveChannel } = player.derived;
      const item = (isLive && liveProgram) || currentItem;
      if (!item) return;
      const isSlicesItem = selectPlayerConfig(ports.store.getState()).videoItem?.id === item.id;
      const playback_urls = isLive ? liveChannel?.playback_urls : item.playback_urls;
      player.set({ isPaused: true, isVisible: false, isOverlayHidden: true });
      closePlayer(undefined, () => openDetailPage({ ...item, playback_urls }, isSlicesItem));
    },

    onMiniEpgPress() {
      endCurrentItem();
      prepareForNewSession();
      player.resetTracking();
    },

    playNextEpisode(next, trigger) {
      const { currentItem, videoDuration } = player.state;
      const { swrveData } = player.derived;
      if (!currentItem?.series_id) return;
      const isSkippedToEnd = trigger === 'skippedToEnd';
      // A viewer who skips to the end has finished the episode, so its end is saved as the position, even if they have
      // skipped within the first two minutes.
      if (isSkippedToEnd) player.saveBookmarkAt(videoDuration);
      else player.saveBookmarkIfNeeded();
      player.track(SWRVE_VIDEO_END);
      ports.kit.onNextItem({ isSameSeries: true });
      prepareForNewSession();
      player.set({ isBingeDismissed: true, isAutoplay: trigger !== 'chosen' });
      const { series_id, title } = currentItem;
      ports.store.dispatch(
        setPlayer({
          videoItem: { ...next, series_id, title },
          swrveData: { ...swrveData, ...(!isSkippedToEnd && { isBingeWatching: true }) },
        }),
      );
    },
  } satisfies Partial<PlayerOperations>;
}
