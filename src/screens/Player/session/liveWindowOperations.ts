import { isAndroid, isIos } from 'src/platform/os';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { isScheduled } from './derivedState';
import { liveWindow } from './liveWindow';
import { nowInSeconds, type Player, type PlayerOperations } from './player';

/** The shortest pause that surely reaches the video. */
const MIN_PAUSE_SECONDS = 0.9;

const seconds = (milliseconds = 0) => TimeUnit.MILLISECONDS.toSeconds(milliseconds);

/**
 * Keeps track of the part of a live stream in which the user can seek, and decides when the buttons for starting over
 * and for returning to live are shown.
 */
export function liveWindowOperations(player: Player) {
  const getPrePaddingInSec = () =>
    player.state.needsPrepadding ? seconds(player.derived.settings.start_over_pre_padding_time) : 0;

  const pausedFor = () => {
    const { playerPausedTimeStamp } = player.state;
    return playerPausedTimeStamp ? nowInSeconds() - playerPausedTimeStamp : 0;
  };

  function updateLiveWindow() {
    const { liveProgram, loadStartTimestamp, timeShiftDuration, videoDuration, isPaused, pausedByUser } = player.state;
    if (!videoDuration || !loadStartTimestamp || !timeShiftDuration || !isScheduled(liveProgram)) return;
    const { hasLostPausedPosition, ...window } = liveWindow({
      now: nowInSeconds(),
      programStart: liveProgram.air_time_start,
      programEnd: liveProgram.air_time_end,
      windowLength: timeShiftDuration,
      loadedAt: loadStartTimestamp,
      pausedAt: player.state.playerPausedTimeStamp,
      position: player.state.playerCurrentTime,
      liveEdgeAtLoad: player.state.liveEdgeAtLoad,
      isStartOver: player.state.isStartOver,
      isIos: isIos(),
    });
    player.set(window);
    if (isPaused && player.state.playerPausedTimeStamp) player.set({ shouldMoveThumb: false });
    // The stream no longer contains the position at which the user paused, so playback resumes. This has to wait until
    // the app is in front (an iPhone's app is "inactive" during a phone call) and until there is a connection.
    const mayResume = !['background', 'inactive'].includes(player.state.appState) && player.state.isOnline;
    // If a pause ended at once, the video would hear of neither. It would then stand still if the system has stopped it.
    const hasJustPaused = nowInSeconds() - (player.state.playerPausedTimeStamp ?? 0) < MIN_PAUSE_SECONDS;
    if (!hasLostPausedPosition || !pausedByUser || !mayResume || hasJustPaused) return;
    // If the stream contains nothing of the programme any more, it would resume in a later one, which may be above the
    // age limit.
    if (liveProgram.air_time_end <= nowInSeconds() - timeShiftDuration) player.onJumpToLive();
    else player.onPlayPause();
  }

  /**
   * Returns the position in the stream at which the programme begins. `position` is the stream's position right after
   * loading, which is the live edge.
   */
  function firstPosition(position: number, onAirFor: number): number | undefined {
    if (player.state.isStartOver) return 0;
    return isAndroid() ? Math.round(position - Math.min(onAirFor, position)) : player.state.minSliderValue;
  }

  function offerStartOverOnAir(position: number) {
    const { liveProgram, timeShiftDuration, minSliderValue } = player.state;
    const { isCasting, liveChannel, settings } = player.derived;
    const canStartOver = !!liveChannel?.startOver && !!liveChannel.startOverWindowLength;
    const hasWindow = !!timeShiftDuration && (minSliderValue !== undefined || isCasting);
    if (!isScheduled(liveProgram) || !canStartOver || !hasWindow) {
      player.set({ isStartOverAvailable: false });
      return;
    }
    const onAirFor = nowInSeconds() - liveProgram.air_time_start;
    player.set({
      needsPrepadding: onAirFor + getPrePaddingInSec() < timeShiftDuration,
      isStartOverAvailable: position - (minSliderValue ?? 0) >= seconds(settings.start_over_show_timeout),
    });
  }

  /**
   * Whether the item has played long enough to show the button for starting over. Right after the start, nobody needs
   * it.
   */
  function hasPlayedFor(playedSeconds: number): boolean {
    const { start_over_show_timeout: showAfterMs } = player.derived.settings;
    return showAfterMs === undefined || playedSeconds >= seconds(showAfterMs);
  }

  return {
    getPrePaddingInSec,
    updateLiveWindow,

    setUpLiveWindow(position) {
      const { liveProgram, isStartOver } = player.state;
      if (!isScheduled(liveProgram)) return;
      const { startOverWindowLength } = player.derived.liveChannel ?? {};
      const onAirFor = nowInSeconds() - liveProgram.air_time_start;
      player.set({
        isStartOverAvailable: false,
        minSliderValue: firstPosition(position, onAirFor),
        maxSliderValue: position,
        timeShiftDuration: (isStartOver && startOverWindowLength) || position,
        videoDuration: liveProgram.air_time_end - liveProgram.air_time_start,
      });
      updateLiveWindow();
      if (!isStartOver || !startOverWindowLength || player.derived.isCasting) return;
      // A start-over stream begins with some seconds of padding before the programme, which are skipped. If it begins
      // in the middle of the programme, there is nothing to skip. If it is opened again, it continues at its last position.
      const start = onAirFor < startOverWindowLength ? getPrePaddingInSec() : 0;
      player.skipping.handleSeekStart(player.state.playerCurrentTime || start);
    },

    updateTimeshift(position) {
      const { maxSliderValue } = player.state;
      const { jump_to_live_show_timeout } = player.derived.settings;
      if (!maxSliderValue || !jump_to_live_show_timeout) return;
      const edge = maxSliderValue + (isIos() ? 0 : pausedFor());
      player.set({ timeshift: position < edge - seconds(jump_to_live_show_timeout) });
    },

    updateStartOverAvailability(position) {
      const { isStartOver, isStartOverAvailable } = player.state;
      const { isLive, isVodAsset, isCatchup } = player.derived;
      if (isLive && !isStartOver) {
        offerStartOverOnAir(position);
      } else if (isVodAsset) {
        player.set({ isStartOverAvailable: hasPlayedFor(position) });
      } else if (isCatchup) {
        const isAvailable = hasPlayedFor(position);
        if (isAvailable && !isStartOverAvailable) player.set({ needsPrepadding: false });
        player.set({ isStartOverAvailable: isAvailable });
      } else if (isStartOver) {
        player.set({ isStartOverAvailable: hasPlayedFor(position - getPrePaddingInSec()) });
      }
    },
  } satisfies Partial<PlayerOperations>;
}
