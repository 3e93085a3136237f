import type { CastMediaStatus, CastTrack } from 'src/platform/cast';
import { deviceInfo } from 'src/platform/device';
import { isIos } from 'src/platform/os';
import { MESSAGE_CHANNEL } from 'src/services/playback/playerConstants';
import { removeCastItem, setCastItem } from 'src/store/player/actions';
import type { ContentData } from 'src/tracking/monitoring/contentData';
import { sendTracks } from './menus';
import { nowInSeconds, type Player } from './player';
import { receiverClockOf, receiverLead } from './receiverClock';

/**
 * How long the player waits after a status of the receiver before it checks whether another phone has sent a new item.
 * In the meantime, the player may have changed to that item already, and then has nothing to do.
 */
const OTHER_SENDER_MS = 3000;

/**
 * Plays the current item on the receiver. If the user isn't allowed to watch the item, the receiver stops playing it.
 */
export function handOverToReceiver(player: Player) {
  const { currentItem, castClient, playerCurrentTime } = player.state;
  const { isLive, isBlackedOut, isParentalBlocked, isBookmarkFinished, bookmarkPosition } = player.facts;
  if (!castClient || !currentItem) return;
  if (isBlackedOut || isParentalBlocked) {
    player.ports.cast.withdraw();
    return;
  }
  if (!currentItem.ignoreCast) {
    const start = playerCurrentTime || (isBookmarkFinished ? 0 : bookmarkPosition);
    if (isLive) player.ports.cast.castLiveItem(currentItem);
    else player.ports.cast.castItem(currentItem, start);
  }
  player.ports.store.dispatch(setCastItem(currentItem));
}

const tracksOf = (status: CastMediaStatus, kind: CastTrack['type']) =>
  (status.mediaInfo?.mediaTracks ?? []).filter(({ type }) => type === kind);

/** How many seconds the receiver's position is ahead of the player's. They only differ for live television. */
export function leadOfReceiver({ state, facts }: Player): number {
  const { receiverClock, castStartOverPosition, isStartOver, loadStartTimestamp: loadedAt = 0 } = state;
  if (!facts.isLive || !receiverClock) return 0;
  const startOverPosition = isStartOver ? castStartOverPosition : undefined;
  return receiverLead(receiverClock, { now: nowInSeconds(), loadedAt, isIos: isIos(), startOverPosition });
}

/**
 * Updates the player with the stream that the receiver plays, as if the video had loaded it. Call this when the
 * receiver has opened a stream, and when the player opens while the receiver already plays.
 */
function takeInStream(player: Player, status: CastMediaStatus) {
  const { isLive } = player.facts;
  const now = nowInSeconds();
  const receiverClock = isLive ? receiverClockOf(status, now) : undefined;
  player.set({ receiverClock, ...(isLive && { loadStartTimestamp: now }) });
  player.onLoad({
    currentTime: receiverClock?.windowLength ?? status.streamPosition ?? 0,
    duration: status.mediaInfo?.streamDuration,
    audioTracks: tracksOf(status, 'audio'),
    textTracks: tracksOf(status, 'text'),
  });
}

function onCastPlaybackStarted(player: Player, status: CastMediaStatus | null) {
  const { currentItem, videoDuration } = player.state;
  if (!currentItem) return;
  const { isLive } = player.facts;
  player.set({
    videoDuration: videoDuration || isLive ? videoDuration : (status?.mediaInfo?.streamDuration ?? 0),
    readyToPlay: true,
    isCatchup: !!currentItem.catchupInstance?.url && !!currentItem.catchup,
  });
  if (!status) return;
  takeInStream(player, status);
  player.skipping.handleSeekComplete({ currentTime: (status.streamPosition ?? 0) - leadOfReceiver(player) });
  sendTracks(player);
}

function isOthersContent(player: Player, status: CastMediaStatus | null): boolean {
  const { currentItem } = player.state;
  const { customData } = status?.mediaInfo ?? {};
  if (!customData || !currentItem || customData.deviceId === deviceInfo.uniqueId) return false;
  return player.facts.isLive ? customData.channelId !== player.facts.channelId : customData.assetId !== currentItem.id;
}

function followReceiversState(player: Player, playerState: CastMediaStatus['playerState']) {
  if (playerState === 'PLAYING') {
    player.set({ isPaused: false, pausedByUser: false, playerPausedTimeStamp: undefined });
  } else if (playerState === 'PAUSED') {
    // A seek normally ends with the next progress event, but a paused receiver sends none.
    player.set({ isBuffering: false });
    player.skipping.setIsSeeking(false);
  } else {
    player.set({ isBuffering: true });
    player.skipping.setIsSeeking(true);
  }
}

/**
 * Updates the player when the receiver pauses, resumes or loads a stream, and when another phone sends it a new item.
 */
export function followReceiver(player: Player): (() => void) | undefined {
  const { castClient: client } = player.state;
  if (!client || !player.facts.isCasting || !player.state.currentItem) return undefined;
  let isFollowing = true;

  void client
    .getMediaStatus()
    .catch(() => null)
    .then((status) => {
      const { streamDuration = 0, streamType } = status?.mediaInfo ?? {};
      const isJoined = player.facts.isLive ? streamType === 'LIVE' : streamDuration > 0;
      if (!isFollowing || !status || !isJoined) return;
      player.set({ videoDuration: player.state.videoDuration || streamDuration });
      takeInStream(player, status);
    });

  const endings = [
    client.onMediaStatusUpdated((status) => {
      if (status) followReceiversState(player, status.playerState);
      player.later(OTHER_SENDER_MS, () => {
        if (!isFollowing || !isOthersContent(player, status)) return;
        player.ports.cast.openMultisenderCast();
        onCastPlaybackStarted(player, null);
      });
    }),
    client.onMediaPlaybackStarted((status) => onCastPlaybackStarted(player, status)),
  ];
  return () => {
    isFollowing = false;
    for (const end of endings) end();
  };
}

export function followReceiversEnd(player: Player): (() => void) | undefined {
  const { castClient: client, currentItem } = player.state;
  if (!client || !player.facts.isCasting || !currentItem) return undefined;
  return client.onMediaPlaybackEnded(() => {
    const { hasNextEpisode, nextEpisodeData, isBingeDismissed } = player.state;
    if ((hasNextEpisode || nextEpisodeData) && !isBingeDismissed) return;
    player.ports.cast.terminateSession();
    player.set({ videoDidEnd: true });
    player.ports.store.dispatch(removeCastItem());
    player.closePlayer();
  });
}

export function followReceiversProgress(player: Player): (() => void) | undefined {
  const { castClient: client, videoDuration } = player.state;
  if (!client || !player.facts.isCasting || !videoDuration) return undefined;
  return client.onMediaProgressUpdated((position) => {
    const lead = leadOfReceiver(player);
    const currentTime = Math.floor(position - lead);
    const { receiverClock } = player.state;
    const seekableDuration = receiverClock && nowInSeconds() - receiverClock.startedAt - lead;
    player.skipping.setIsSeeking(false);
    player.set({ isBuffering: false, readyToPlay: true });
    player.onProgress({ currentTime, contentTime: currentTime, seekableDuration, playableDuration: seekableDuration });
  });
}

/** Tells the receiver what plays, because the receiver adds these details to its own error reports. */
export function sendContentData(player: Player, contentData: ContentData) {
  const { castSession } = player.state;
  if (!player.facts.isCasting) return;
  void castSession
    ?.sendMessage(MESSAGE_CHANNEL, { request: 'NEW_RELIC_CONTENT_DATA', contentData: { ...contentData } })
    .catch(() => {});
}
