import { isAndroid, isIos } from 'src/platform/os';
import { randomUuid } from 'src/platform/random';
import { startPurchasedVideo } from 'src/store/stripe/actions';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { SWRVE_VIDEO_LOAD, SWRVE_VIDEO_PAUSED, SWRVE_VIDEO_RESUMED } from 'src/tracking/events/eventNames';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EventName } from 'src/tracking/timing/timingNames';
import { checkedSince } from './checkedPicture';
import { isScheduled, type ScheduledProgram } from './derivedState';
import { liveEdge, livePosition, onAirAt } from './liveEdge';
import { BEHIND_LIVE_SECONDS } from './liveWindow';
import { nowInSeconds, type Player, type PlayerOperations } from './player';

/** In seconds. No live stream starts this long before its end. */
const MAX_START_DELAY = 60;

/** Handles the events of the video. While casting, the receiver's events are handled here in the same way. */
export function videoEventOperations(player: Player) {
  const { ports } = player;

  function recordPurchasedView() {
    const { currentItem } = player.state;
    const purchases = selectPurchasedContent(ports.store.getState());
    if (currentItem?.id && purchases?.some(({ assetId }) => assetId === currentItem.id)) {
      ports.store.dispatch(startPurchasedVideo(currentItem.id));
    }
  }

  /** Moves the slider to the new position, except while the user seeks. */
  function updateCurrentTime(position: number) {
    const { videoDuration, lastProgressTime, isBuffering, seek } = player.state;
    if (!videoDuration) return;
    if (position !== lastProgressTime && isBuffering) player.set({ isBuffering: false });
    if (seek.isSeeking) return;
    player.set({ lastProgressTime: position, playerCurrentTime: position });
    if (player.state.liveProgram) player.updateLiveWindow();
  }

  /**
   * Handles the progress of a live programme. The slider spans the whole programme. When the programme has ended, the
   * next one replaces it.
   */
  function onProgramProgress(program: ScheduledProgram, currentTime: number, seekableDuration: number) {
    const { isStartOver, startOverFrom, timeShiftDuration } = player.state;
    const now = nowInSeconds();
    // A stream that was opened again plays live for a moment, until it has returned to the last picture. If it fails in
    // that moment, it must still return there.
    if (!player.state.seek.isSeeking) player.updateTimeshift(currentTime);
    player.set({ shouldMoveThumb: true });
    if (isStartOver && timeShiftDuration) {
      player.set({
        minSliderValue: Math.max(0, now - timeShiftDuration - startOverFrom),
        maxSliderValue: Math.min(seekableDuration, program.air_time_end - startOverFrom + player.getPrePaddingInSec()),
      });
    }
    const endedFor = now - program.air_time_end;
    if (isAndroid() && !isStartOver && endedFor < 0) {
      // The window of a channel that has only just gone on air still grows. 0 would mean that its length isn't known.
      const live = Math.max(1, livePosition(player));
      player.set({ timeShiftDuration: live, maxSliderValue: live });
    }
    // Behind the live edge, the stream continues with programmes that are over, and that may be above the age limit. So
    // the viewer can't stay in it until the current programme has been loaded. But a stream opens at its live edge, and
    // reports positions there until it has reached the viewer's place in the programme.
    const isOpening = (isStartOver || player.state.timeshift) && player.state.seek.isSeeking;
    // Read only here, where it is up to date: right after an iPhone was unlocked, the slider could still end too early.
    const { maxSliderValue = 0 } = player.state;
    if (currentTime > maxSliderValue && endedFor >= 0 && !isOpening) {
      // A receiver plays on while an iPhone is locked, so the player's last known position may be old. Without this
      // update, the receiver would seem to be far behind, and would be sent to the live edge.
      if (player.derived.isCasting) updateCurrentTime(currentTime);
      player.refreshLiveProgram(endedFor > BEHIND_LIVE_SECONDS);
    } else {
      updateCurrentTime(currentTime);
      if (!player.state.seek.isSeeking) player.set({ pictureOnAirAt: onAirAt(player, currentTime) });
      player.checkPicture(currentTime);
    }
  }

  /**
   * Returns to the last picture after a live stream was opened again, for example because it had failed or played on a
   * receiver. Viewers who watched live continue live.
   */
  function resumeBehindLive({ air_time_start }: ScheduledProgram) {
    const { timeshift, pictureOnAirAt = 0, minSliderValue = 0, isStartOver } = player.state;
    if (!timeshift || isStartOver || player.derived.isCasting || pictureOnAirAt < air_time_start) return;
    const position = livePosition(player) - (nowInSeconds() - pictureOnAirAt);
    if (position > minSliderValue) player.skipping.handleSeekStart(position);
  }

  /**
   * Returns the position of viewers who watch live in a stream that has just loaded. Live streams start there. But after
   * a refused licence, Android's component opens the stream again by itself, at its old position.
   */
  function liveEdgeOf({ currentTime, length }: { currentTime: number; length: number }): number {
    const { timeshift, isStartOver, nielsenDuration: lengthBefore, liveEdgeAtLoad } = player.state;
    const isOldPosition = isAndroid() && timeshift && !isStartOver && length - currentTime > MAX_START_DELAY;
    return isOldPosition ? length - Math.max(0, lengthBefore - liveEdgeAtLoad) : currentTime;
  }

  /**
   * Handles the progress of a channel whose programme isn't known. The slider spans the part of the stream in which the
   * user can seek, but doesn't lead back into a blocked programme.
   */
  function onStreamProgress(position: number, seekableDuration: number) {
    const { isProgramlessWindowSet, timeShiftDuration, loadStartTimestamp = 0, seek } = player.state;
    const checkedFor = nowInSeconds() - checkedSince(player);
    if (!isProgramlessWindowSet) {
      if (seek.isSeeking) return;
      player.set({
        minSliderValue: Math.max(0, seekableDuration - checkedFor),
        maxSliderValue: position,
        timeShiftDuration: seekableDuration,
        videoDuration: seekableDuration,
        leftPaddingShare: 0,
        rightPaddingShare: 0,
        isProgramlessWindowSet: true,
      });
      return;
    }
    if (isIos() && timeShiftDuration) {
      const playedSince = nowInSeconds() - loadStartTimestamp;
      const edge = liveEdge(player);
      player.set({ minSliderValue: Math.max(playedSince, edge - checkedFor), maxSliderValue: edge });
    } else {
      player.set({ minSliderValue: Math.max(0, seekableDuration - checkedFor) });
    }
    player.updateTimeshift(position);
    updateCurrentTime(position);
    player.checkPicture(position);
  }

  return {
    onLoadStart() {
      const { playerCurrentTime, videoDuration, isStartOver } = player.state;
      const { bookmarkPosition, isBookmarkFinished, isLive, isCasting, isTrailer } = player.derived;
      player.skipping.reset();
      player.endAdBreak();
      // The position at which the video continues. If the stream is opened again, this is its last position. If it is
      // opened for the first time, this is the user's bookmark.
      const mayResume = (!isLive || isStartOver) && !isTrailer && !isCasting;
      const bookmark = isLive || isBookmarkFinished ? 0 : bookmarkPosition;
      const resumeAt = mayResume ? playerCurrentTime || bookmark : 0;
      // In a start-over stream, `setUpLiveWindow` seeks to this position as soon as the stream has loaded.
      if (resumeAt && !isLive && ports.video.isThere()) ports.video.seek(resumeAt);
      player.set({
        showBingeWatching: false,
        isSliderHeld: false,
        readyToPlay: false,
        videoDuration: isCasting ? videoDuration : 0,
        playerCurrentTime: resumeAt,
        lastProgressTime: 0,
        playerPausedTimeStamp: undefined,
        loadStartTimestamp: nowInSeconds(),
      });
    },

    onLoad({ currentTime = 0, duration = 0, nielsenDuration = 0, audioTracks, textTracks }) {
      const { loadStartTimestamp, currentItem, liveProgram } = player.state;
      player.track(SWRVE_VIDEO_LOAD);
      TimeTrackingService.stopTrackTime(EventName.PLAY);
      player.skipping.setIsSeeking(false);
      recordPurchasedView();
      const liveEdgeAtLoad = liveEdgeOf({ currentTime, length: nielsenDuration });
      player.set({ nielsenDuration });
      if (!(ports.video.isThere() && loadStartTimestamp) && !player.derived.isCasting) return;

      const lastSeekableDuration = Math.max(nielsenDuration, currentTime);
      player.set({ errorMessage: undefined, liveEdgeAtLoad, lastSeekableDuration });
      if (!player.derived.isCasting) ports.kit.onLoadData({ audioTracks, textTracks });
      if (player.derived.isLive && !player.state.isStartOver) player.set({ playerCurrentTime: currentTime });
      if (player.derived.isLive && isScheduled(liveProgram)) {
        player.setUpLiveWindow(liveEdgeAtLoad);
        resumeBehindLive(liveProgram);
      } else {
        const length = Math.floor(duration) || currentItem?.run_length || 0;
        player.set({
          minSliderValue: 0,
          maxSliderValue: length,
          videoDuration: length,
          timeShiftDuration: undefined,
          leftPaddingShare: 0,
          rightPaddingShare: 0,
        });
      }
      player.set({ sessionId: randomUuid(), readyToPlay: true, isBuffering: false });
    },

    onProgress({ currentTime = 0, contentTime = currentTime, seekableDuration = 0 }) {
      const { isLive, isCasting, liveChannel } = player.derived;
      const { isPaused, videoDuration, adBreak, liveProgram, maxSliderValue, loadStartTimestamp } = player.state;
      player.skipping.handleProgress(currentTime);
      // A video reports 0 until it has begun. But a television that plays from the very start of its live window also
      // stays at 0, because that start moves on with time.
      const hasBegun = (isLive && isCasting) || (!!contentTime && !!currentTime);
      if (!hasBegun || !videoDuration || (isLive && isPaused)) return;
      player.set({ lastSeekableDuration: seekableDuration });
      if (!player.state.seek.isSeeking) {
        if (liveChannel?.measurementId && (isLive || !adBreak.isAdBreakPlaying)) player.trackPosition(contentTime);
        player.updateStartOverAvailability(currentTime);
      }

      if (isLive && isScheduled(liveProgram) && maxSliderValue) {
        // Not only by a timer: Android runs none while the picture-in-picture window is open.
        player.checkSchedule();
        onProgramProgress(liveProgram, currentTime, seekableDuration);
      } else if (!isLive || liveProgram || !loadStartTimestamp) {
        updateCurrentTime(currentTime);
      } else {
        onStreamProgress(currentTime, seekableDuration);
        // A timer looks for the programme, too, but Android runs no timers while the picture-in-picture window is open.
        player.refreshLiveProgram();
      }
    },

    onSeek(event) {
      const { isPaused, pausedByUser, playerPausedTimeStamp, videoDuration } = player.state;
      // Another stream is opening (see `openStream`), and this is the end of a seek in the old one.
      if (player.derived.isLive && !videoDuration) return;
      if (player.derived.isLive) {
        player.onLiveSeek();
      } else if (event.currentTime < 1 && player.derived.liveChannel?.measurementId) {
        player.restartNielsenContent();
      }
      if (isPaused) player.track(SWRVE_VIDEO_RESUMED);
      player.skipping.handleSeekComplete(event);
      player.updateStartOverAvailability(event.currentTime);
      player.track(SWRVE_VIDEO_RESUMED, true);
      player.set({ isPaused: pausedByUser, playerPausedTimeStamp: pausedByUser ? playerPausedTimeStamp : undefined });
    },

    onBuffer(isBuffering) {
      if (isAndroid() && !isBuffering) player.skipping.setIsSeeking(false);
      player.set({ isBuffering });
    },

    onBandwidth: (reportedBitrate) => player.set({ reportedBitrate }),

    onPlaybackRate(playbackRate) {
      if (isIos()) player.set({ playbackRate });
    },

    onAudioSessionInterruption() {
      if (!player.state.isPaused && !player.derived.isCasting) player.onPlayPause(true);
    },

    onResume() {
      if (player.state.isPaused && !player.derived.isCasting) player.onPlayPause(true);
    },
  } satisfies Partial<PlayerOperations>;
}

/**
 * Reports for analytics that the video has paused or resumed. On iOS, the system can resume the video itself, for
 * example from the lock screen. The player's state must then change, too.
 */
export function onPlaybackRateChange(player: Player) {
  // Android reports no playback rate. There, this only runs when the player opens, and the video is still paused.
  if (!isIos() || player.state.playbackRate !== 1) {
    player.track(SWRVE_VIDEO_PAUSED);
    return;
  }
  player.track(SWRVE_VIDEO_RESUMED);
  player.set({ isPaused: false, pausedByUser: false, playerPausedTimeStamp: undefined });
}
