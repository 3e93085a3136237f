import type { ContentMetadata } from 'src/services/content/types';
import { appendQueryParams } from 'src/services/http/appendQueryParams';
import { CastResumeState } from 'src/services/playback/playerConstants';
import { setPlayer } from 'src/store/player/actions';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EventName, NewRelicKPIKeys } from 'src/tracking/timing/timingNames';
import { isScheduled, type ScheduledProgram } from './derivedState';
import { liveEdge, livePosition } from './liveEdge';
import { BEHIND_LIVE_SECONDS, startOverPlan } from './liveWindow';
import { nowInSeconds, type Player, type PlayerOperations } from './player';

const PLAY_REPORT_DELAY_MS = 1000;

/** The operations that start a live programme over, return to the live edge, and continue with the next programme. */
export function liveJumpOperations(player: Player) {
  const { ports } = player;

  /**
   * Opens another stream of the channel. The old one stays on the screen until the address of the new one is known. It
   * stands still there, and without a duration its progress and its seeks are ignored, because its positions mean nothing
   * in the new stream.
   */
  function openStream(url: string | undefined, startOver: boolean) {
    const opening = { readyToPlay: false, isPaused: true, pausedByUser: false, videoDuration: 0, playerCurrentTime: 0 };
    if (!player.derived.isCasting) {
      player.skipping.reset();
      player.set(opening);
    }
    player.loadStreamUrl(url, player.derived.liveChannel?.streamId, startOver);
  }

  const playChannel = () => openStream(player.derived.liveChannel?.playback_urls?.[0]?.url, false);

  /** Seeks to this position and plays there. A paused receiver would otherwise stay paused. */
  const playFrom = (position: number) => player.skipping.handleSeekStart(position, 0, CastResumeState.PLAY);

  function startProgramOver() {
    const { liveProgram, currentItem, timeShiftDuration = 0, minSliderValue = 0 } = player.state;
    const { liveChannel, settings, isCasting, isLive } = player.derived;
    const startOverWindowLength = liveChannel?.startOverWindowLength;
    const start = liveProgram?.air_time_start;
    const hasPadding = settings.start_over_pre_padding_time !== undefined;
    if (!currentItem || !start || !startOverWindowLength || !hasPadding) return;

    if (!isCasting) player.onPlayPause();
    player.set({ isStartOverAvailable: false, pausedByUser: false });
    // A receiver seeks back in its normal stream, exactly to the beginning of the programme.
    if (isCasting) player.set({ needsPrepadding: false });
    const prePadding = player.getPrePaddingInSec();
    const plan = startOverPlan({
      now: nowInSeconds(),
      programStart: start,
      windowLength: timeShiftDuration,
      startOverWindowLength,
      isStartOver: player.state.isStartOver,
    });
    if (plan.kind === 'seek') {
      playFrom(minSliderValue);
      return;
    }
    const url = liveChannel.playback_urls?.[0]?.url;
    if (plan.kind === 'restart' || !isLive || !url) restartStream(prePadding);
    else loadStartOverStream(url, plan.from, prePadding);
    player.later(PLAY_REPORT_DELAY_MS, () => {
      const { isStartOver, startOverFrom } = player.state;
      player.nielsenPlayReport(player.derived.isLive ? Math.floor(isStartOver ? startOverFrom : start) : 0);
    });
  }

  function restartStream(prePadding: number) {
    player.set({ lastProgressTime: prePadding });
    playFrom(prePadding);
  }

  function loadStartOverStream(url: string, from: number, prePadding: number) {
    player.set({ lastProgressTime: 0, isStartOver: true, startOverFrom: from });
    ports.kit.closeConcurrencySession();
    const t = encodeURIComponent(new Date((from - prePadding) * 1000).toISOString());
    openStream(appendQueryParams(url, { t }), true);
    if (!player.derived.isCasting) return;
    // The receiver needs no new stream: it seeks back in its current one.
    const { startedAt = from } = player.state.receiverClock ?? {};
    player.set({ castStartOverPosition: from - startedAt });
    player.setUpLiveWindow(nowInSeconds() - from);
    playFrom(0);
  }

  const endedFor = (program?: ContentMetadata) => nowInSeconds() - (program?.air_time_end ?? 0);
  const hasEnded = (program?: ContentMetadata): program is ScheduledProgram =>
    isScheduled(program) && endedFor(program) >= 0;

  /** Whether the channel now shows another programme, or one that isn't known. */
  const isReplaced = (before: ContentMetadata) =>
    hasEnded(before) && before.channel_id === player.derived.channelId && before.id !== player.state.liveProgram?.id;

  function returnToLiveEdge() {
    const { isStartOver, liveProgram, maxSliderValue = 0, liveEdgeAtLoad } = player.state;
    player.set({ pausedByUser: false });
    if (hasEnded(liveProgram)) {
      // The slider ends with the programme, so the viewer would see the beginning of the next one. Instead,
      // `onProgramChange` jumps to now, after the age limit of the current programme has been checked.
      player.refreshLiveProgram(true);
      if (player.state.liveProgram?.id !== liveProgram.id) return;
    }
    if (!isStartOver) {
      // On Android, `maxSliderValue` is the position at which the viewer tuned in. It isn't live any more if the channel
      // has only just gone on air, because its window still grows.
      playFrom(livePosition(player));
      return;
    }
    player.set({ isStartOver: false });
    playChannel();
    if (!player.state.isOnReceiver) return;
    // The receiver needs no new stream: it seeks forward in its current one.
    player.setUpLiveWindow(liveEdgeAtLoad);
    playFrom(player.state.maxSliderValue ?? maxSliderValue);
  }

  function reopenChannel() {
    const { currentItem } = player.state;
    ports.kit.closeConcurrencySession();
    if (player.derived.isCasting && currentItem) ports.cast.castLiveItem(currentItem);
    else playChannel();
  }

  return {
    /**
     * Jumps to now when the programme on air has changed, so that the picture belongs to the title and to the age limit
     * that has been checked. `liveProgram` is undefined if the next programme isn't known. `before` is undefined if the
     * previous one wasn't known: `checkPicture` then notices if the viewer still watches what was on air before.
     */
    onProgramChange(before) {
      const { maxSliderValue, isStartOver } = player.state;
      if (!player.derived.isLive || !maxSliderValue || !before || !isReplaced(before)) return;
      if (isStartOver) {
        // The start-over stream belongs to the previous programme, and doesn't tell where the next one begins. So the
        // channel's normal stream is opened.
        player.onJumpToLive();
        return;
      }
      player.set({ pausedByUser: false });
      const edge = liveEdge(player);
      if (!edge) return;
      const { playerCurrentTime, isPaused, isOnReceiver } = player.state;
      // After the phone has slept, the known position is out of date, so it only counts right after a programme's end.
      // A receiver doesn't sleep.
      const isInStep = player.derived.isCasting || endedFor(before) <= BEHIND_LIVE_SECONDS;
      const live = livePosition(player);
      // If the viewer is watching live, the stream just continues. A seek would skip the end of the previous programme.
      const isWatchingLive = isInStep && !isPaused && live - playerCurrentTime <= BEHIND_LIVE_SECONDS;
      player.set({ maxSliderValue: isWatchingLive ? live : edge, timeshift: false });
      // After a blocked programme, the receiver is sent the stream again, and begins at the live edge.
      const isStarting = player.derived.isCasting && !isOnReceiver;
      if (!isWatchingLive && !isStarting) playFrom(edge);
    },

    onStartOver() {
      const { isLive, isVodAsset, isCasting } = player.derived;
      const kpi = isVodAsset ? NewRelicKPIKeys.PLAY_VOD_STARTOVER : undefined;
      TimeTrackingService.startTrackTime(EventName.STARTOVER, undefined, kpi);
      if (isLive) {
        startProgramOver();
        return;
      }
      if (!isCasting) player.onPlayPause();
      player.set({ isStartOverAvailable: false, pausedByUser: false });
      playFrom(0);
    },

    onJumpToLive() {
      const { liveChannel, isLive, isCatchup } = player.derived;
      if (!liveChannel) return;
      player.set({ isStartOverAvailable: false, lastProgressTime: 0, pictureOnAirAt: undefined });
      if (isCatchup) {
        player.endCurrentItem();
        player.prepareForNewSession();
        player.set({ isCatchup: false });
        ports.store.dispatch(setPlayer({ videoItem: liveChannel }));
      } else if (isLive && player.state.maxSliderValue) {
        returnToLiveEdge();
      } else {
        reopenChannel();
      }
    },
  } satisfies Partial<PlayerOperations>;
}
