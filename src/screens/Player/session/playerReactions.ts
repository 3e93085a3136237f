import { isAndroid } from 'src/platform/os';
import { isTablet } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { hasPlayerError, playerErrorRecordOf } from 'src/services/errors/playerErrors';
import { PiPState } from 'src/services/playback/playerConstants';
import { ticker$ } from 'src/services/time/ticker';
import { selectPageConfigByIntent } from 'src/store/config/selectors';
import { selectPlayerConfig } from 'src/store/player/selectors';
import type { PlayerItemConfig } from 'src/store/player/types';
import { selectProgramsRectangles } from 'src/store/programs/selectors';
import { selectIfLogoutRequestPending, selectMeasurementSystem } from 'src/store/user/selectors';
import { SWRVE_VIDEO_PLAYED } from 'src/tracking/events/eventNames';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EventName } from 'src/tracking/timing/timingNames';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { TRACKS_DEBOUNCE_MS } from '../kit/tracks/createTracks';
import { reportAd } from './adOperations';
import { castReactions } from './castReactions';
import { checkpoints } from './checkpoints';
import { createNielsenInstance } from './createNielsenInstance';
import { isScheduled } from './derivedState';
import { itemChange } from './itemChange';
import { applyPipSkip, mayOpenPip, onPipStateChange, subscribeToPip } from './pictureInPicture';
import { nowInSeconds, type Player } from './player';
import { type Reaction, reaction } from './reactions';
import { chooseStream } from './streamChoice';
import { onPlaybackRateChange } from './videoEvents';

/** After this time without a picture, the user gets an error message and can try again. */
const STALL_TIMEOUT_MS = 30_000;

/**
 * How long a press may still be meant for "Try again" after the video is back. The controls, which appear by themselves, are
 * visible for nearly as long.
 */
const LATE_PRESSES_MS = 4000;

/** In bits per second. A connection with a lower speed counts as slow. */
const SLOW_BITRATE = 600_000;

/**
 * With a slow connection, the error message already appears after this time. It can't be shorter, because the video
 * needs time to buffer after a seek or a change of channel.
 */
const SLOW_STALL_TIMEOUT_MS = 10_000;

/**
 * Phones begin to play a live stream up to this long before its end. If a block ended together with its programme, the
 * user would still see the last seconds of that programme.
 */
const MAX_LIVE_DELAY_SECONDS = 30;

/**
 * All reactions to changes of the player's state and of the store, in the order in which they run. A reaction with an
 * empty list of values to watch runs once, when the player opens.
 */
export function playerReactions(player: Player): Reaction[] {
  const onOpen = (react: Reaction['react']) => reaction(() => [], react);
  const { ports } = player;
  const slice = () => selectPlayerConfig(ports.store.getState());

  return [
    onOpen(() => player.later(0, ports.enterFullScreen)),
    onOpen(() => subscribeToPip(player)),
    reaction(
      () => [player.derived.isLive],
      () => {
        if (player.derived.isLive) TimeTrackingService.startTrackTime(EventName.SHOW_MINI_EPG);
      },
    ),

    reaction(
      () => [selectIfLogoutRequestPending(ports.store.getState())],
      (before) => {
        // The player closes as soon as a logout begins, because it can only save the position while the user is still
        // logged in. Normally `closePlayer` then goes back. The empty function replaces this step, because the logout
        // opens the next screen.
        if (before?.[0] === false) player.closePlayer(undefined, () => {});
      },
    ),
    reaction(
      () => [slice().videoItem, slice().itemNumber],
      () => showItemOfStore(player, slice()),
    ),
    reaction(
      () => [player.state.currentItem],
      () => onItemChange(player),
    ),
    reaction(
      () => [selectProgramsRectangles(ports.store.getState())],
      () => {
        // The player may not have requested these programmes: when another screen loads those of all channels, the
        // player's own request is cancelled.
        if (player.state.liveProgram) player.followSchedule();
        else if (player.derived.isLive) player.refreshLiveProgram();
      },
    ),
    reaction(
      () => [player.derived.isLive && !player.state.liveProgram],
      () => pollUnknownProgram(player),
    ),
    reaction(
      () => [player.state.isOnline],
      (before) => {
        if (before) player.onNetworkChange();
      },
    ),
    reaction(
      () => [player.state.errorMessage],
      () => onErrorChange(player),
    ),
    reaction(
      () => [hasRetryDialog(player), hasPicture(player)],
      () => ignoreLatePresses(player),
    ),
    reaction(
      () => [!!player.state.currentItem, selectMeasurementSystem(ports.store.getState())?.enabled],
      () => createNielsenInstance(player),
    ),
    reaction(
      () => [player.state.adItem],
      () => reportAd(player),
    ),
    reaction(
      () => [player.state.pipSkipOffset, player.state.seek.isSeeking],
      () => applyPipSkip(player),
    ),
    reaction(
      () => [player.state.pausedByUser],
      () => player.skipping.onPauseChange(player.state.pausedByUser),
    ),
    reaction(
      () => [needsTicker(player)],
      () => runTicker(player),
    ),
    reaction(
      () => {
        const { isBlackedOut, isParentalBlocked } = player.derived;
        const { currentItem, isBuffering } = player.state;
        // The item's id is watched, so that every new item is checked. If one blocked item follows another, the other
        // values can stay the same, but the second item needs a message, too.
        return [currentItem?.id, isBlackedOut, isParentalBlocked, isBuffering];
      },
      () => player.checkBlocks(),
    ),

    reaction(
      () => {
        const { isLive, playbackType, liveChannel, isCatchup, isVodAsset } = player.derived;
        const { currentItem, lastLiveChannelId } = player.state;
        // Watches the stream's address, not the item itself. When a list is loaded again, the same item arrives as a
        // new object, and its stream must not be opened again.
        const url = chooseStream(currentItem, player.derived)?.url;
        return [isLive, playbackType, currentItem?.id, url, liveChannel?.id, isCatchup, lastLiveChannelId, isVodAsset];
      },
      () => player.requestStream(),
    ),
    reaction(
      () => [player.state.url, player.state.daiRetryCount],
      () => player.buildSource(),
    ),
    reaction(
      // The next item can have the same address as the previous one, for example if it is on the same channel. The
      // reaction above then sees no change.
      () => [!!player.state.url && !player.state.source],
      () => {
        if (!player.state.source) player.buildSource();
      },
    ),
    stallTimeout(player, STALL_TIMEOUT_MS, () => isPlaybackStalled(player)),
    stallTimeout(player, SLOW_STALL_TIMEOUT_MS, () => isPlaybackStalled(player) && isConnectionSlow(player)),

    reaction(
      () => [player.state.readyToPlay],
      () => onReadyToPlay(player),
    ),
    reaction(
      () => {
        const { liveChannel, contentProvider } = player.derived;
        const { currentItem, liveProgram, videoDuration, readyToPlay } = player.state;
        return [readyToPlay, currentItem?.id, liveProgram?.id, liveChannel?.id, videoDuration, contentProvider?.id];
      },
      () => {
        if (!player.state.readyToPlay) return;
        player.checkPlayableUrl();
        player.track(SWRVE_VIDEO_PLAYED);
      },
    ),
    reaction(
      () => [player.state.liveProgram],
      (before) => onLiveProgramChange(player, before?.[0] as ContentMetadata | undefined),
    ),
    reaction(
      () => [player.state.isOverlayShown, player.state.concurrencyError],
      () => {
        const { isOverlayShown, concurrencyError, isVisible } = player.state;
        if (isVisible && ((isTablet && !isOverlayShown) || concurrencyError)) player.onCloseSubtitle();
      },
    ),

    reaction(
      () => [player.state.pipState],
      () => onPipStateChange(player),
    ),
    reaction(
      () => [mayOpenPip(player)],
      () => {
        if (isAndroid()) ports.pictureInPicture.setPipFlag(mayOpenPip(player));
      },
    ),
    reaction(
      () => [player.state.playbackRate],
      () => onPlaybackRateChange(player),
    ),
    reaction(
      () => [player.state.appState, player.state.pipState],
      () => player.onAppStateChange(),
    ),
    checkpoints(player),
    reaction(
      () => [player.state.appState === 'background'],
      (before) => {
        if (before?.[0]) player.reloadFailedVideo();
      },
    ),
    reaction(
      () => [player.state.isPaused, player.state.staysPaused],
      () => {
        if (player.state.staysPaused) player.set({ isPaused: true });
      },
    ),

    ...castReactions(player),
  ];
}

/**
 * Plays the item from the store. It may arrive after the screen has opened, and another item may replace it while it
 * plays.
 */
function showItemOfStore(player: Player, request: PlayerItemConfig) {
  const { videoItem: item } = request;
  if (!item) return;
  const { currentItem } = player.state;
  const change = itemChange(item, currentItem, player.derived);
  if (change === 'same') {
    // The position stays, because the same item continues. While casting, the player also keeps the streams that it
    // already has: those of the store's item are for the receiver, and perhaps don't play on this device.
    const ownStreams = { playback_urls: currentItem?.playback_urls, catchupInstance: currentItem?.catchupInstance };
    player.set({ request, currentItem: player.derived.isCasting ? { ...item, ...ownStreams } : item });
    return;
  }
  if (change === 'another') {
    player.endCurrentItem();
    const isSameSeries = !!item.series_id && item.series_id === currentItem?.series_id;
    player.ports.kit.onNextItem({ isSameSeries });
    player.prepareForNewSession(false);
    player.resetTracking();
  }
  player.set({ request, currentItem: item, playerCurrentTime: 0, showBingeWatching: false });
}

function onItemChange(player: Player) {
  const { currentItem } = player.state;
  if (!currentItem) return;
  const { liveProgram, lastLiveChannelId, isStartOver } = player.state;
  // If no current programme is known, the channel itself is the item of the running stream.
  const continuesStartOver = isStartOver && [liveProgram?.id, lastLiveChannelId].includes(currentItem.id);
  player.set({
    isCatchup: !!currentItem.catchupInstance?.url && !!currentItem.catchup,
    isProgramlessWindowSet: false,
    ...(!continuesStartOver && { needsPrepadding: true, castStartOverPosition: undefined, isStartOver: false }),
  });
  player.refreshLiveProgram();
}

function onErrorChange(player: Player) {
  if (!hasPlayerError(player.state.errorMessage)) return;
  player.track(SWRVE_VIDEO_PLAYED);
  if (isAndroid() && player.state.pipState === PiPState.OPEN) player.ports.pictureInPicture.stopPip();
}

const hasRetryDialog = ({ state: { isOnline, errorMessage } }: Player) =>
  !isOnline || !!playerErrorRecordOf(errorMessage)?.manualRetry;

const hasPicture = ({ state: { readyToPlay, isBuffering } }: Player) => readyToPlay && !isBuffering;

/**
 * People press "Try again" until the video is back. On phones, the progress bar is then where the button was, and the next
 * press would move the film to another place. So taps on the bar don't count at first, but drags do.
 */
function ignoreLatePresses(player: Player): (() => void) | undefined {
  if (hasRetryDialog(player)) player.set({ ignoresBarTaps: true });
  else if (hasPicture(player)) return player.later(LATE_PRESSES_MS, () => player.set({ ignoresBarTaps: false }));
  return undefined;
}

/**
 * Looks for the current programme every second until it is known, because age limits and blackouts depend on it. A
 * single request isn't enough: it can fail without calling back, or the guide can have a gap until the next programme
 * begins.
 */
function pollUnknownProgram(player: Player): (() => void) | undefined {
  if (!player.derived.isLive || player.state.liveProgram) return undefined;
  const ticker = ticker$().subscribe(() => player.refreshLiveProgram());
  return () => ticker.unsubscribe();
}

/**
 * Whether a timer must update the live window every second. Normally the video's progress events do this, but a paused
 * or blocked video sends none.
 */
function needsTicker(player: Player): boolean {
  const { isLive, isCatchup, isBlocked } = player.derived;
  const { liveProgram, isPaused, seek } = player.state;
  const isStopped = seek.isSeeking || isPaused || isBlocked;
  return isLive && !isCatchup && !!liveProgram && isStopped;
}

function runTicker(player: Player): (() => void) | undefined {
  if (!needsTicker(player)) return undefined;
  const ticker = ticker$().subscribe(() => {
    const { liveProgram, isPaused, playerCurrentTime } = player.state;
    const isOver = isScheduled(liveProgram) && (liveProgram.air_time_end + MAX_LIVE_DELAY_SECONDS) * 1000 <= Date.now();
    // The user may be allowed to watch the next programme, so the player has to look for it.
    if (isOver && player.derived.isBlocked) player.refreshLiveProgram();
    player.checkSchedule();
    player.updateLiveWindow();
    if (isPaused && playerCurrentTime) player.updateTimeshift(playerCurrentTime);
  });
  return () => ticker.unsubscribe();
}

function isPlaybackStalled(player: Player): boolean {
  const { readyToPlay, isBuffering, isPaused, isOnline, isClosing, isDeviceLimit, seek, isSliderHeld } = player.state;
  const isAwaited = player.derived.isCasting
    ? !player.state.isOnReceiver
    : !readyToPlay || (seek.isSeeking && !isSliderHeld);
  const isStalled = isAwaited || (isBuffering && !isPaused);
  return (
    isStalled &&
    isOnline &&
    // Android opens no stream in the background, so the 30 s limit would run out before the user returns.
    player.state.appState !== 'background' &&
    !isClosing &&
    !isDeviceLimit &&
    !player.derived.isPlayerUnavailable
  );
}

const isConnectionSlow = ({ state: { reportedBitrate }, derived }: Player) =>
  !derived.isCasting && reportedBitrate !== undefined && reportedBitrate < SLOW_BITRATE;

/**
 * Returns a reaction that shows an error message if the viewer has waited `timeoutMs` for a picture. It needs a timer,
 * because a slow lookup of the address and a slow video send no event.
 */
const stallTimeout = (player: Player, timeoutMs: number, isWaiting: () => boolean): Reaction =>
  reaction(
    () => [isWaiting(), player.state.maxForceRetryNumber, player.state.url],
    () => {
      if (!isWaiting()) return undefined;
      return player.later(timeoutMs, () => player.set({ errorMessage: UI_TEXT_KEYS.SLOW_INTERNET_ERROR }));
    },
  );

function onReadyToPlay(player: Player): (() => void) | undefined {
  const { readyToPlay, currentItem } = player.state;
  if (!readyToPlay) return undefined;
  // A stream can open again during a pause, for example because it has failed. It then stays paused.
  const isPaused = player.state.pausedByUser;
  player.set({ isPaused, playerPausedTimeStamp: isPaused ? nowInSeconds() : undefined });
  if (currentItem) player.trackPage(selectPageConfigByIntent('TV_PLAYER')(player.ports.store.getState())?.title);
  const stopTracking = player.later(0, () => {
    if (player.state.nielsenDuration || player.derived.isLive) player.trackViewed();
  });
  const stopReport = player.later(TRACKS_DEBOUNCE_MS, () => {
    // A receiver reports its views itself.
    if (!player.derived.isCasting) player.ports.reportView();
  });
  return () => {
    stopTracking();
    stopReport();
  };
}

function onLiveProgramChange(player: Player, before: ContentMetadata | undefined) {
  const { liveProgram, readyToPlay, liveEdgeAtLoad } = player.state;
  // While no programme was known, the slider spanned the whole stream.
  if (liveProgram && readyToPlay && !before) player.setUpLiveWindow(liveEdgeAtLoad);
  player.onProgramChange(before);
  if (player.state.currentItem) player.checkPlayableUrl();
}
