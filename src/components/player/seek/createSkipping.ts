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

/** The video seeks this long after the last press of a skip button. */
const SEEK_DEBOUNCE_MS = 980;
/**
 * In seconds. A seek has ended if the video plays this close to its target, even if the video hasn't reported the end.
 */
const SEEK_TOLERANCE_SECONDS = 2;

/** The functions with which seeking reads and changes the state of its player. */
interface SkippingPorts {
  read(): SkipInputs;
  showPosition(seconds: number): void;
  setShouldMoveThumb?(shouldMove: boolean): void;
  setPausedSince?(epochSeconds: number): void;
  /** May throw while the video is busy. */
  seekVideo(position: number, tolerance: number): void;
  /** Returns undefined while no receiver is connected. */
  seekReceiver?(): ((position: number, resumeState?: CastResumeState) => void) | undefined;
  onChange(state: SkipState): void;
}

/**
 * Seeking and skipping for a player. Each press of a skip button changes the displayed position at once. But the video
 * seeks only after the last press, because the user has to wait for every seek.
 */
export function createSkipping(ports: SkippingPorts) {
  let state = initialSkipState;
  /** The seek that follows the last press of a skip button. */
  let commit: { position: number; dueAtMs: number; timer: ReturnType<typeof setTimeout> } | undefined;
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
    clearTimeout(commit?.timer);
    commit = undefined;
  }

  const hasArrived = (position: number) =>
    target !== undefined && Math.abs(position - target) <= SEEK_TOLERANCE_SECONDS;

  function handleSeekStart(position: number, tolerance = 0, resumeState?: CastResumeState) {
    // A seek to a position replaces the skips that the video hasn't carried out yet.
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
      const position = skipTarget(inputs, delta);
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
      commit = {
        position,
        dueAtMs: Date.now() + SEEK_DEBOUNCE_MS,
        timer: setTimeout(() => handleSeekStart(position), SEEK_DEBOUNCE_MS),
      };
    },

    handleSeekStart,

    /** Call this when the video or the receiver reports the end of a seek. */
    handleSeekComplete({ currentTime }: { currentTime: number }) {
      // If several seeks follow each other quickly, a video may report only the end of the last one. So when the video
      // has reached the last target, all seeks have ended.
      pendingSeeks = hasArrived(currentTime) ? 0 : Math.max(0, pendingSeeks - 1);
      TimeTrackingService.stopTrackTime(EventName.SEEK_TO);
      TimeTrackingService.stopTrackTime(EventName.STARTOVER);
      // The user may have started a newer seek, or may have just pressed a skip button. The player then already
      // displays the new target, and the position at which the earlier seek has ended must not replace it.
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
     * Call this for every progress event. On Android, the end of buffering normally ends a seek. But if nothing had to
     * be buffered, that event is missing, and only the position shows that the seek has ended.
     */
    handleProgress(currentTime: number) {
      // Android runs no timers while the picture-in-picture window is open. A skip from just before would otherwise wait
      // until the user returns to the app, and `isSeeking` would stay true for just as long.
      if (commit && Date.now() >= commit.dueAtMs) handleSeekStart(commit.position);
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
      // While the user is still pressing a skip button, events of earlier seeks must not end the seeking.
      if (isSeeking || !commit) change({ isSeeking });
    },

    /**
     * Call this when the user pauses or resumes. A paused live stream falls behind the live edge. So on Android, the
     * button for skipping forward is enabled again after a while.
     */
    onPauseChange(isPausedByUser: boolean) {
      pauseTicker?.unsubscribe();
      pauseTicker = undefined;
      // On Android, `isSeeking` stays true after a seek until the video reports progress or the end of its buffering. A
      // paused video reports neither, so `isSeeking` is reset here.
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

    /**
     * Cancels all unfinished seeks. Call this when another stream opens, because they were meant for the previous one.
     */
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
