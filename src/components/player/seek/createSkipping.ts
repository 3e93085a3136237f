import { warn } from 'src/platform/logger';
import { isAndroid, isIos } from 'src/platform/os';
import type { CastResumeState } from 'src/services/playback/playerConstants';
import { ticker$ } from 'src/services/time/ticker';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EventName } from 'src/tracking/timing/timingNames';
import {
  initialSkipState,
  isBehindEdge,
  type SkipInputs,
  type SkipState,
  shownAfterSkip,
  skipTarget,
} from './skipRules';

/** How long after the last press of a skip button the video really moves. */
const COMMIT_MS = 980;
/** A video that plays this close to where it was sent has arrived, whatever it has reported. Seconds. */
const ARRIVED_WITHIN = 2;

/** What seeking reads from its player, and what it moves there. */
interface SkippingPorts {
  read(): SkipInputs;
  showPosition(seconds: number): void;
  setShouldMoveThumb?(shouldMove: boolean): void;
  setPausedSince?(epochSeconds: number): void;
  /** Absent while no video is there. It may throw. */
  seekVideo(position: number, tolerance: number): void;
  /** Absent while no receiver is connected. */
  seekReceiver?(): ((position: number, resumeState?: CastResumeState) => void) | undefined;
  onChange(state: SkipState): void;
}

/**
 * Seeks for a player. Presses of the skip buttons move the shown position at once and the video only after the last of
 * them, since each move of the video costs a wait.
 */
export function createSkipping(ports: SkippingPorts) {
  let state = initialSkipState;
  let commit: ReturnType<typeof setTimeout> | undefined;
  let pauseTicker: { unsubscribe(): void } | undefined;
  let pendingSeeks = 0;
  let target: number | undefined;

  function change(patch: Partial<SkipState>) {
    const next = { ...state, ...patch };
    if ((Object.keys(patch) as (keyof SkipState)[]).every((key) => state[key] === next[key])) return;
    state = next;
    ports.onChange(state);
  }

  function cancelBurst() {
    clearTimeout(commit);
    commit = undefined;
  }

  const hasArrived = (position: number) => target !== undefined && Math.abs(position - target) <= ARRIVED_WITHIN;

  function handleSeekStart(position: number, tolerance = 0, resumeState?: CastResumeState) {
    // Whoever names a place means it, whatever was pressed before.
    cancelBurst();
    pendingSeeks += 1;
    target = position;
    change({ isSeeking: true, isCastSkipFinished: true, seekingTime: 0 });
    ports.showPosition(position);
    const seekReceiver = ports.seekReceiver?.();
    if (seekReceiver) {
      ports.setShouldMoveThumb?.(true);
      seekReceiver(position, resumeState);
      return;
    }
    try {
      ports.seekVideo(position, tolerance);
    } catch (error) {
      warn('Player is busy', error);
    }
  }

  return {
    getState: () => state,

    handleSkip(delta: number) {
      const inputs = ports.read();
      const shown = shownAfterSkip(inputs, delta);
      const committed = skipTarget(inputs, delta);
      change({
        seekingTime: state.seekingTime + delta,
        hasForwardLimit: true,
        isSeeking: true,
        isCastSkipFinished: false,
      });
      ports.setShouldMoveThumb?.(true);
      ports.showPosition(shown);
      ports.seekReceiver?.()?.(shown);
      cancelBurst();
      commit = setTimeout(() => handleSeekStart(committed), COMMIT_MS);
    },

    handleSeekStart,

    /** The video or the receiver has moved. */
    handleSeekComplete({ currentTime }: { currentTime: number }) {
      // Of seeks that follow each other closely, a player may report the last one only.
      pendingSeeks = hasArrived(currentTime) ? 0 : Math.max(0, pendingSeeks - 1);
      TimeTrackingService.stopTrackTime(EventName.SEEK_TO);
      TimeTrackingService.stopTrackTime(EventName.STARTOVER);
      // What the user has pressed meanwhile stays shown until it is committed.
      if (pendingSeeks > 0 || commit) return;
      const { pausedByUser, isLive } = ports.read();
      if (isIos() || currentTime === 0 || pausedByUser) change({ isSeeking: false });
      if (pausedByUser && isLive) {
        ports.setShouldMoveThumb?.(false);
        ports.setPausedSince?.(Date.now() / 1000);
      }
      ports.showPosition(currentTime);
    },

    /**
     * To be told of every progress: Android ends a seek with the end of its buffering, which never comes when there was
     * nothing to buffer.
     */
    handleProgress(currentTime: number) {
      if (!state.isSeeking || commit || target === undefined) return;
      if (pendingSeeks > 0 && !hasArrived(currentTime)) return;
      pendingSeeks = 0;
      target = undefined;
      change({ isSeeking: false });
    },

    handleChangePlayerTimeBySliding(position: number) {
      target = undefined;
      change({ isSeeking: true });
      ports.showPosition(position);
      ports.seekReceiver?.()?.(position);
    },

    setIsSeeking(isSeeking: boolean) {
      // A running burst goes on whatever the video reports of earlier seeks.
      if (isSeeking || !commit) change({ isSeeking });
    },

    /** A live stream that the user has paused runs on ahead: Android then offers to skip forward again. */
    followPause(isPausedByUser: boolean) {
      pauseTicker?.unsubscribe();
      pauseTicker = undefined;
      // A video that stands reports neither progress nor the end of its buffering.
      if (isPausedByUser && pendingSeeks === 0 && !commit) change({ isSeeking: false });
      if (!isAndroid()) return;
      if (isPausedByUser) {
        pauseTicker = ticker$().subscribe(() =>
          change({ hasForwardLimit: !isBehindEdge(state, ports.read(), Date.now() / 1000) }),
        );
      } else {
        change({ hasForwardLimit: true });
      }
    },

    /** Forgets every seek under way: they were meant for a stream that is gone. */
    reset() {
      cancelBurst();
      pendingSeeks = 0;
      target = undefined;
      change({ isSeeking: false, seekingTime: 0, isCastSkipFinished: true });
    },

    release() {
      cancelBurst();
      pauseTicker?.unsubscribe();
    },
  };
}

export type Skipping = ReturnType<typeof createSkipping>;
