import type { CastMediaStatus } from 'src/platform/cast';
import { deviceInfo } from 'src/platform/device';
import { isIos } from 'src/platform/os';
import { MESSAGE_CHANNEL } from 'src/services/playback/playerConstants';
import { removeCastItem, setCastItem } from 'src/store/player/actions';
import type { ContentData } from 'src/tracking/monitoring/contentData';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { nowInSeconds, type Player } from './player';
import { receiverClockOf, receiverOffset } from './receiverClock';
import { onReceiverTracks } from './receiverTracks';

/**
 * How long the player waits after a status of the receiver before it checks whether another phone has stopped the item
 * or sent a new one. In the meantime, the player may have changed to that item already, and then has nothing to do.
 */
const OTHER_SENDER_MS = 3000;

/** The position at which the receiver begins to play a film, an episode or a past programme. */
const startPositionOf = ({ state, derived }: Player) =>
  state.playerCurrentTime || (derived.isBookmarkFinished ? 0 : derived.bookmarkPosition);

/**
 * Plays the current item on the receiver. If the user isn't allowed to watch the item, the receiver stops playing it.
 */
export function castCurrentItem(player: Player) {
  player.set({ isOnReceiver: false });
  // The receiver gets the channel's normal stream, which begins live, also if the programme was started over.
  if (player.state.castClient && player.state.isStartOver) player.onJumpToLive();
  const { currentItem, castClient } = player.state;
  if (!castClient || !currentItem) return;
  player.set({ receiverHeardAt: nowInSeconds() });
  if (player.derived.isBlocked) {
    player.ports.cast.stopOwnMedia();
    return;
  }
  if (!currentItem.ignoreCast) {
    // The receiver can only start the item over when it plays it. Its progress then shows the button again.
    player.set({ isBuffering: true, isStartOverAvailable: false });
    if (player.derived.isLive) player.ports.cast.castLiveItem(currentItem);
    else player.ports.cast.castItem(currentItem, startPositionOf(player));
  }
}

/** Stores the item whose picture is shown while the receiver plays, or that there is none. */
export function storeCastItem({ state, derived, ports }: Player) {
  const { castClient, currentItem } = state;
  if (!castClient || !currentItem) return;
  ports.store.dispatch(derived.isBlocked ? removeCastItem() : setCastItem(currentItem));
}

/** How many seconds the receiver's position is ahead of the player's. They only differ for live television. */
export function getReceiverOffset({ state, derived }: Player): number {
  const { receiverClock, castStartOverPosition, isStartOver, loadStartTimestamp: loadedAt = 0 } = state;
  if (!derived.isLive || !receiverClock) return 0;
  const startOverPosition = isStartOver ? castStartOverPosition : undefined;
  return receiverOffset(receiverClock, { now: nowInSeconds(), loadedAt, isIos: isIos(), startOverPosition });
}

/**
 * Updates the player with the stream that the receiver plays, as if the video had loaded it. Call this when the
 * receiver has opened a stream, and when the player opens while the receiver already plays.
 */
function onReceiverLoad(player: Player, status: CastMediaStatus) {
  const { isLive } = player.derived;
  const now = nowInSeconds();
  const receiverClock = isLive ? receiverClockOf(status, now) : undefined;
  player.set({ receiverClock, ...(isLive && { loadStartTimestamp: now }) });
  player.onLoad({
    currentTime: receiverClock?.windowLength ?? status.streamPosition ?? 0,
    // Receivers report no duration for live television.
    duration: receiverClock?.windowLength ?? status.mediaInfo?.streamDuration,
  });
}

function onCastPlaybackStarted(player: Player, status: CastMediaStatus) {
  const { currentItem, videoDuration } = player.state;
  if (!currentItem) return;
  const { isLive } = player.derived;
  player.set({
    videoDuration: videoDuration || isLive ? videoDuration : (status.mediaInfo?.streamDuration ?? 0),
    readyToPlay: true,
    isCatchup: !!currentItem.catchupInstance?.url && !!currentItem.catchup,
  });
  onReceiverLoad(player, status);
  player.skipping.handleSeekComplete({ currentTime: (status.streamPosition ?? 0) - getReceiverOffset(player) });
}

/** Whether the receiver's media is the current item, whoever has sent it. */
function isCurrentItem({ state, derived }: Player, { mediaInfo }: CastMediaStatus): boolean {
  const { currentItem } = state;
  const { customData } = mediaInfo ?? {};
  if (!customData || !currentItem) return true;
  if (derived.isLive) return customData.channelId === derived.channelId;
  // An episode that is broadcast again has another id, but the same numbers.
  const isSameEpisode =
    !!currentItem.episode_no &&
    customData.seriesId === currentItem.series_id &&
    customData.season_no === currentItem.season_no &&
    customData.episode_no === currentItem.episode_no;
  return customData.assetId === currentItem.id || isSameEpisode;
}

function onReceiverStateChange(player: Player, playerState: CastMediaStatus['playerState']) {
  if (playerState === 'PLAYING' || playerState === 'PAUSED') {
    const isPaused = playerState === 'PAUSED';
    const { playerPausedTimeStamp = nowInSeconds() } = player.state;
    player.set({
      isOnReceiver: true,
      isBuffering: false,
      isPaused,
      pausedByUser: isPaused,
      playerPausedTimeStamp: isPaused ? playerPausedTimeStamp : undefined,
    });
    // A seek normally ends with the next progress event, but a paused receiver sends none.
    if (isPaused) player.skipping.setIsSeeking(false);
  } else {
    player.set({ isBuffering: true });
    player.skipping.setIsSeeking(true);
  }
}

/**
 * Closes the player after the receiver has stopped playing its item. While the phone was locked, the film may have
 * played on, so the receiver's position is saved if it is later than the player's. But the receiver may also have
 * played another phone's film in the meantime, whose position says nothing about this one.
 */
function closeAfterReceiver(player: Player, status: CastMediaStatus | null) {
  const playedTo = status && isCurrentItem(player, status) ? status.streamPosition : 0;
  player.set({ videoDidEnd: true });
  player.ports.store.dispatch(removeCastItem());
  player.closePlayer(Math.max(player.state.playerCurrentTime, playedTo));
}

/**
 * Whether the receiver has had enough time to play the item to its end since the phone last heard of it. A locked iPhone
 * hears nothing.
 */
function mayHaveEnded(player: Player): boolean {
  const { receiverHeardAt, isOnReceiver, isPaused, videoDuration, currentItem } = player.state;
  const length = videoDuration || currentItem?.run_length;
  if (player.derived.isLive || (isOnReceiver && isPaused) || !receiverHeardAt || !length) return false;
  return nowInSeconds() - receiverHeardAt >= length - startPositionOf(player);
}

/**
 * Closes the player if the receiver is gone, and the item must have ended on it. Otherwise, this phone would play the
 * item again from the last position that it knows. Receivers end their session some minutes after a film.
 */
export function closeAfterMissedEnd(player: Player) {
  if (!player.state.castClient && mayHaveEnded(player)) closeAfterReceiver(player, null);
}

/**
 * Updates the player when the receiver pauses, resumes or loads a stream, and when another phone stops the item or
 * sends a new one.
 */
export function subscribeToReceiver(player: Player): (() => void) | undefined {
  const { castClient: client } = player.state;
  if (!client || !player.derived.isCasting || !player.state.currentItem) return undefined;
  let isSubscribed = true;
  /** False while the receiver may still play the media from before the current item. */
  let hasBegun = false;
  /** False while the receiver loads the current item. */
  let hasPlayed = false;
  let cancelCheck = () => {};
  /** Other media doesn't change the player: the receiver may still play it while the current item is being prepared. */
  const isShown = (status: CastMediaStatus) => !player.derived.isBlocked && isCurrentItem(player, status);

  async function checkOtherSender() {
    const status = await client!.getMediaStatus();
    if (!isSubscribed) return;
    if (!status || status.playerState === 'IDLE') {
      // The player itself stops the receiver during a blocked programme, and continues with the next one.
      if (player.derived.isBlocked || player.state.showBingeWatching) return;
      if (hasPlayed) closeAfterReceiver(player, status);
      // The receiver can't play the item, or somebody has stopped it too early. The user can try again.
      else player.set({ errorMessage: UI_TEXT_KEYS.SLOW_INTERNET_ERROR });
    } else if (!isCurrentItem(player, status) && status.mediaInfo?.customData?.deviceId !== deviceInfo.uniqueId) {
      player.saveBookmarkIfNeeded();
      player.ports.cast.openMultisenderCast();
    } else if (player.derived.isBlocked) {
      // This phone had sent the item just before it was blocked, and the receiver has only opened it now.
      player.ports.cast.stopOwnMedia();
    }
  }

  void Promise.all([
    client.getMediaStatus().catch(() => null),
    // The position in the status is that of the last pause or skip. And a paused receiver reports no progress.
    client.getStreamPosition().catch(() => null),
  ]).then(([status, position]) => {
    if (!isSubscribed || !status || status.playerState === 'IDLE' || !isShown(status)) return;
    const { streamDuration = 0, streamType } = status.mediaInfo ?? {};
    if (player.derived.isLive ? streamType === 'LIVE' : streamDuration > 0) {
      player.set({ videoDuration: player.state.videoDuration || streamDuration });
      onReceiverLoad(player, status);
      onReceiverTracks(player, status, true);
      const playerCurrentTime = (position ?? 0) - getReceiverOffset(player);
      // This position is up to date, so a pause, and the time since the last report, count from now on.
      if (playerCurrentTime > 0) {
        player.set({ playerCurrentTime, playerPausedTimeStamp: undefined, receiverHeardAt: nowInSeconds() });
      }
    }
    onReceiverStateChange(player, status.playerState);
  });

  const endings = [
    client.onMediaStatusUpdated((status) => {
      const isOther = !!status && !isShown(status);
      const isIdle = !status || status.playerState === 'IDLE';
      hasPlayed ||= player.state.isOnReceiver || mayHaveEnded(player);
      hasBegun ||= hasPlayed;
      const mayBeReplaced = player.state.isOnReceiver || player.derived.isBlocked || (hasBegun && (isOther || isIdle));
      hasBegun ||= !isIdle && !isOther;
      if (isOther) player.set({ isOnReceiver: false });
      else if (status) {
        onReceiverStateChange(player, status.playerState);
        onReceiverTracks(player, status);
      }
      if (!mayBeReplaced) return;
      cancelCheck();
      cancelCheck = player.later(OTHER_SENDER_MS, () => void checkOtherSender().catch(() => {}));
    }),
    client.onMediaPlaybackStarted((status) => {
      if (status && isShown(status)) onCastPlaybackStarted(player, status);
    }),
  ];
  return () => {
    isSubscribed = false;
    for (const end of endings) end();
  };
}

export function subscribeToReceiverEnd(player: Player): (() => void) | undefined {
  const { castClient: client, currentItem } = player.state;
  if (!client || !player.derived.isCasting || !currentItem) return undefined;
  return client.onMediaPlaybackEnded((status) => {
    const { hasNextEpisode, nextEpisodeData, isBingeDismissed, isOnReceiver } = player.state;
    if (!isOnReceiver || ((hasNextEpisode || nextEpisodeData) && !isBingeDismissed)) return;
    closeAfterReceiver(player, status);
  });
}

export function subscribeToReceiverProgress(player: Player): (() => void) | undefined {
  const { castClient: client, videoDuration } = player.state;
  if (!client || !player.derived.isCasting || !videoDuration) return undefined;
  return client.onMediaProgressUpdated((position) => {
    if (!player.state.isOnReceiver) return;
    const offset = getReceiverOffset(player);
    const currentTime = Math.floor(position - offset);
    const { receiverClock } = player.state;
    const seekableDuration = receiverClock && nowInSeconds() - receiverClock.startedAt - offset;
    player.skipping.setIsSeeking(false);
    player.set({ isBuffering: false, readyToPlay: true, receiverHeardAt: nowInSeconds() });
    player.onProgress({ currentTime, contentTime: currentTime, seekableDuration });
  });
}

/** Sends the details of the current item to the receiver, which adds them to its own error reports. */
export function sendContentData(player: Player, contentData: ContentData) {
  const { castSession } = player.state;
  if (!player.derived.isCasting) return;
  void castSession
    ?.sendMessage(MESSAGE_CHANNEL, { request: 'NEW_RELIC_CONTENT_DATA', contentData: { ...contentData } })
    .catch(() => {});
}
