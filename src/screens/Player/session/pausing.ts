import { deviceInfo } from 'src/platform/device';
import { isAndroid, isIos } from 'src/platform/os';
import { randomUuid } from 'src/platform/random';
import { hasPlayerError } from 'src/services/errors/playerErrors';
import { PiPState } from 'src/services/playback/playerConstants';
import { shouldSaveBookmark } from 'src/services/playback/shouldSaveBookmark';
import { SWRVE_VIDEO_PAUSED, SWRVE_VIDEO_RESUMED } from 'src/tracking/events/eventNames';
import { nowInSeconds, type Player, type PlayerOperations } from './player';

/** Pausing and resuming, and saving the position for the next time. */
export function pausingOperations(player: Player) {
  const { ports } = player;

  function onPlayPause(skipCast = false, silent = false) {
    const { isPaused, castClient } = player.state;
    player.saveBookmarkIfNeeded();
    player.set({ playerPausedTimeStamp: isPaused ? undefined : nowInSeconds() });
    player.track(isPaused ? SWRVE_VIDEO_RESUMED : SWRVE_VIDEO_PAUSED, silent);
    if (player.derived.isCasting && !skipCast) {
      // A failed command needs no handling, because the receiver's next status says whether it plays.
      void (isPaused ? castClient?.play() : castClient?.pause())?.catch(() => {});
    }
    player.set({ isPaused: !isPaused, pausedByUser: !isPaused });
  }

  /** Resumes the video, unless the user has just done so. */
  function resume() {
    if (player.state.pausedByUser) onPlayPause(true);
  }

  return {
    onPlayPause,

    saveBookmarkAt(position = player.state.playerCurrentTime, isCheckpoint = false) {
      const id = player.state.currentItem?.id;
      if (!id || player.derived.isTrailer) return;
      const bookmark = {
        currentPosition: position,
        ...(player.derived.isVodAsset ? { assetId: id } : { airingId: id }),
        sessionId: randomUuid(),
        deviceId: deviceInfo.uniqueId,
      };
      ports.saveBookmark(bookmark, isCheckpoint);
    },

    /** Saves the position for the next time, unless the item plays live or has only just begun. */
    saveBookmarkIfNeeded(position, isCheckpoint) {
      const { playerCurrentTime, isStartOver } = player.state;
      const { isLive } = player.derived;
      if (shouldSaveBookmark({ playerCurrentTime, isStartOver, isLive })) player.saveBookmarkAt(position, isCheckpoint);
    },

    onEnd() {
      if (player.state.showBingeWatching) return;
      if (player.state.pipState !== PiPState.OPEN) {
        player.set({ videoDidEnd: true });
        player.closePlayer();
      } else if (isAndroid()) {
        onPlayPause();
        ports.pictureInPicture.setPipPlayStatus(false);
        player.skipping.handleSeekStart(0);
      }
    },

    onAppStateChange() {
      const { appState, pipState, pausedByUser } = player.state;
      const isInPip = pipState === PiPState.OPEN;
      const play = { isPaused: false, pausedByUser: false, playerPausedTimeStamp: undefined };
      if (appState === 'background') {
        // A receiver has already carried out the skips. The seek that follows them can be held back until the phone is
        // unlocked, and would then send the receiver back to this place.
        if (player.derived.isCasting) player.skipping.reset();
        if (pausedByUser) player.set({ isPaused: true });
        else if (isInPip) player.set(play);
        player.set({ staysPaused: player.state.isPaused && !player.derived.isCasting && !isInPip });
        player.saveBookmarkIfNeeded();
        return;
      }
      player.set({ staysPaused: false });
      if (appState === 'active' && !player.derived.isCasting && !isInPip && !pausedByUser) player.set(play);
    },

    /**
     * Loads a video again if it has failed. Call this when the connection returns or the app comes back from the
     * background, because that may have been the only reason for the failure. The message of a blackout stays.
     */
    reloadFailedVideo() {
      const { errorMessage, source, readyToPlay } = player.state;
      const { isBlocked, isLive, isCasting } = player.derived;
      if (isBlocked) return;
      // On iOS, positions in a live stream count from the moment at which it began to load. If the app was stopped before
      // the stream had loaded, that moment is long past, and the player would look for the picture in old programmes.
      const isOutdated = isIos() && isLive && !isCasting && !!source && !readyToPlay;
      if (isOutdated || (hasPlayerError(errorMessage) && typeof errorMessage !== 'string')) player.reopenStream();
    },

    onNetworkChange() {
      const { isOnline, pausedByUser, pipState } = player.state;
      if (!isOnline) {
        player.onCloseSubtitle();
      } else {
        player.set({ reconnectedAt: nowInSeconds() });
        // A receiver stays paused, so the player must, too.
        if (pausedByUser && !player.derived.isCasting) player.later(0, resume);
        player.reloadFailedVideo();
      }
      if (isAndroid() && pipState === PiPState.OPEN) ports.pictureInPicture.stopPip();
    },
  } satisfies Partial<PlayerOperations>;
}
