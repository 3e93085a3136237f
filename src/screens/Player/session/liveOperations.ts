import { isAndroid, isIos } from 'src/platform/os';
import { CastResumeState } from 'src/services/playback/playerConstants';
import { TimeUnit } from 'src/services/time/TimeUnit';
import { setPlayer } from 'src/store/player/actions';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EventName, NewRelicKPIKeys } from 'src/tracking/timing/timingNames';
import { liveWindow, startOverPlan } from './liveWindow';
import { nowInSeconds, type Player, type PlayerOperations } from './player';
import { isScheduled } from './playerFacts';

type LiveOperations = Pick<
  PlayerOperations,
  | 'getPrePaddingInSec'
  | 'setUpLiveWindow'
  | 'updateLiveWindow'
  | 'updateTimeshift'
  | 'updateStartOverAvailability'
  | 'followProgramChange'
  | 'onStartOver'
  | 'onJumpToLive'
>;

const seconds = (milliseconds = 0) => TimeUnit.MILLISECONDS.toSeconds(milliseconds);
const PLAY_REPORT_DELAY_MS = 1000;

/** Moving within live television: its window, back to the beginning, and forward to the present. */
export function liveOperations(player: Player): LiveOperations {
  const { ports } = player;

  const getPrePaddingInSec = () =>
    player.state.needsPrepadding ? seconds(player.facts.settings.start_over_pre_padding_time) : 0;

  const pausedFor = () => {
    const { playerPausedTimeStamp } = player.state;
    return playerPausedTimeStamp ? nowInSeconds() - playerPausedTimeStamp : 0;
  };

  function playChannel() {
    const { liveChannel } = player.facts;
    player.loadStreamUrl(liveChannel?.playback_urls?.[0]?.url, liveChannel?.streamId);
  }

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
    if (hasLostPausedPosition && pausedByUser) player.onPlayPause();
  }

  function startProgramOver() {
    const { liveProgram, currentItem, timeShiftDuration = 0, minSliderValue = 0 } = player.state;
    const { liveChannel, settings, isCasting, isLive } = player.facts;
    const startOverWindowLength = liveChannel?.startOverWindowLength;
    const start = liveProgram?.air_time_start;
    if (!currentItem || !start || !startOverWindowLength || !settings.start_over_pre_padding_time) return;

    if (!isCasting) player.onPlayPause();
    player.set({ isStartOverAvailable: false });
    const prePadding = getPrePaddingInSec();
    const plan = startOverPlan({
      now: nowInSeconds(),
      programStart: start,
      windowLength: timeShiftDuration,
      startOverWindowLength,
      isStartOver: player.state.isStartOver,
    });
    if (plan.kind === 'seek') {
      player.set({ pausedByUser: false });
      player.setLiveTimestamp(start);
      player.skipping.handleSeekStart(minSliderValue);
      return;
    }
    const url = liveChannel.playback_urls?.[0]?.url;
    if (plan.kind === 'restart' || !isLive || !url) restartStream(prePadding);
    else loadStartOverStream(url, plan.from, prePadding);
    player.later(PLAY_REPORT_DELAY_MS, () =>
      player.nielsenPlayReport(player.facts.isLive ? Math.floor(start || nowInSeconds()) : 0),
    );
  }

  function restartStream(prePadding: number) {
    player.set({ lastProgressTime: prePadding, pausedByUser: false });
    if (player.facts.isCasting) player.skipping.handleSeekStart(0, 0, CastResumeState.PLAY);
    else player.skipping.handleSeekStart(prePadding);
  }

  function loadStartOverStream(url: string, from: number, prePadding: number) {
    const { liveChannel, isCasting } = player.facts;
    player.set({ lastProgressTime: 0, isStartOver: true });
    ports.kit.closeConcurrencySession();
    const time = encodeURIComponent(new Date((from - prePadding) * 1000).toISOString());
    player.loadStreamUrl(`${url}${url.includes('?') ? '&' : '?'}t=${time}`, liveChannel?.streamId, true);
    if (!isCasting) return;
    // The receiver goes back within the stream that it has.
    const { startedAt = from } = player.state.receiverClock ?? {};
    player.set({ castStartOverPosition: Math.max(0, from - startedAt + prePadding) });
    player.setUpLiveWindow(nowInSeconds() - from);
    player.skipping.handleSeekStart(0, 0, CastResumeState.PLAY);
  }

  return {
    getPrePaddingInSec,
    updateLiveWindow,

    setUpLiveWindow(position) {
      const { liveProgram, isStartOver } = player.state;
      if (!isScheduled(liveProgram)) return;
      const { startOverWindowLength } = player.facts.liveChannel ?? {};
      const onAirFor = nowInSeconds() - liveProgram.air_time_start;
      player.set({
        isStartOverAvailable: false,
        minSliderValue: isStartOver
          ? 0
          : isAndroid()
            ? Math.round(position - Math.min(onAirFor, position))
            : player.state.minSliderValue,
        maxSliderValue: position,
        timeShiftDuration: (isStartOver && startOverWindowLength) || position,
        videoDuration: liveProgram.air_time_end - liveProgram.air_time_start,
      });
      updateLiveWindow();
      if (!isStartOver || !startOverWindowLength) return;
      player.set({ pausedByUser: false });
      if (player.facts.isCasting) return;
      // The stream begins with the padding, unless it begins in the middle of the programme.
      player.skipping.handleSeekStart(onAirFor < startOverWindowLength ? getPrePaddingInSec() : 0);
    },

    updateTimeshift(position) {
      const { maxSliderValue } = player.state;
      const { jump_to_live_show_timeout } = player.facts.settings;
      if (!maxSliderValue || !jump_to_live_show_timeout) return;
      const edge = maxSliderValue + (isIos() ? 0 : pausedFor());
      player.set({ timeshift: position < edge - seconds(jump_to_live_show_timeout) });
    },

    updateStartOverAvailability(position) {
      const { liveProgram, timeShiftDuration, minSliderValue, isStartOver, isStartOverAvailable } = player.state;
      const { isLive, isVodAsset, isCatchup, isCasting, liveChannel, settings } = player.facts;
      const showAfter = seconds(settings.start_over_show_timeout);
      const hasSetting = settings.start_over_show_timeout !== undefined;
      const canStartOver = !!liveChannel?.startOver && !!liveChannel.startOverWindowLength;
      const hasWindow = minSliderValue !== undefined || isCasting;

      if (isLive && !isStartOver) {
        if (!isScheduled(liveProgram) || !canStartOver || !timeShiftDuration || !hasWindow) return;
        const onAirFor = nowInSeconds() - liveProgram.air_time_start;
        player.set({
          needsPrepadding: onAirFor + getPrePaddingInSec() < timeShiftDuration,
          isStartOverAvailable: position - (minSliderValue ?? 0) >= showAfter,
        });
      } else if (isVodAsset) {
        player.set({ isStartOverAvailable: position >= showAfter });
      } else if (isCatchup) {
        const isAvailable = !hasSetting || position >= showAfter;
        if (isAvailable && !isStartOverAvailable) player.set({ needsPrepadding: false });
        player.set({ isStartOverAvailable: isAvailable });
      } else if (isStartOver) {
        player.set({ isStartOverAvailable: !hasSetting || position - getPrePaddingInSec() >= showAfter });
      }
    },

    followProgramChange(before) {
      const { liveProgram, maxSliderValue, isStartOver, lastSeekableDuration } = player.state;
      const { liveChannel, isCasting } = player.facts;
      const isNext =
        isScheduled(before) &&
        isScheduled(liveProgram) &&
        liveProgram.channel_id === before.channel_id &&
        liveProgram.air_time_start >= before.air_time_end;
      if (!isNext || !maxSliderValue) return;
      if (isStartOver && liveChannel) {
        player.set({ isStartOver: false });
        ports.kit.getDRM(liveChannel.streamId, liveChannel.playback_urls?.[0]?.url);
        return;
      }
      player.set({ pausedByUser: false });
      const edge = isIos()
        ? maxSliderValue + Math.max(0, nowInSeconds() - liveProgram.air_time_start)
        : lastSeekableDuration;
      if (!edge) return;
      if (!isIos()) player.set({ maxSliderValue: edge });
      if (!isCasting) player.skipping.handleSeekStart(edge);
    },

    onStartOver() {
      const { isLive, isVodAsset, isCasting } = player.facts;
      const kpi = isVodAsset ? NewRelicKPIKeys.PLAY_VOD_STARTOVER : undefined;
      TimeTrackingService.startTrackTime(EventName.STARTOVER, undefined, kpi);
      if (isLive) {
        startProgramOver();
        return;
      }
      if (!isCasting) player.onPlayPause();
      player.set({ isStartOverAvailable: false, pausedByUser: false });
      player.skipping.handleSeekStart(0, 0, CastResumeState.PLAY);
    },

    onJumpToLive() {
      const { maxSliderValue, isStartOver, currentItem, liveEdgeAtLoad } = player.state;
      const { liveChannel, isLive, isCatchup, isCasting } = player.facts;
      if (!liveChannel) return;
      player.set({ isStartOverAvailable: false, lastProgressTime: 0 });
      if (isCatchup) {
        player.prepareForNewSession();
        player.set({ isCatchup: false });
        ports.store.dispatch(setPlayer({ videoItem: liveChannel }));
      } else if (isLive && maxSliderValue) {
        player.set({ pausedByUser: false });
        if (isStartOver) {
          player.set({ isStartOver: false });
          playChannel();
          if (isCasting) player.setUpLiveWindow(liveEdgeAtLoad);
        }
        if (!isStartOver || isCasting) player.skipping.handleSeekStart(player.state.maxSliderValue ?? maxSliderValue);
      } else {
        ports.kit.closeConcurrencySession();
        if (isCasting && currentItem) ports.cast.castLiveItem(currentItem);
        else playChannel();
      }
    },
  };
}
