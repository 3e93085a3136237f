/**
 * All values are in seconds. `position` and `liveEdgeAtLoad` are positions in the video. Points in time count from the
 * epoch.
 */
export interface LiveWindowInputs {
  now: number;
  programStart: number;
  programEnd: number;
  /** The length of the window: the part of the stream in which the user can seek. */
  windowLength: number;
  loadedAt: number;
  pausedAt?: number;
  position: number;
  liveEdgeAtLoad: number;
  isStartOver: boolean;
  isIos: boolean;
}

interface LiveWindow {
  minSliderValue?: number;
  maxSliderValue?: number;
  leftPaddingShare: number;
  rightPaddingShare: number;
  /** True if the window has moved past the position at which the user paused, so it can't be played any more. */
  hasLostPausedPosition: boolean;
}

type SliderRange = Pick<LiveWindow, 'minSliderValue' | 'maxSliderValue' | 'hasLostPausedPosition'>;

const clampShare = (share: number) => Math.min(1, Math.max(0, share));

/**
 * Returns the positions between which the user can seek on iOS. There, position 0 is where the window started when the
 * stream was loaded. It doesn't move.
 */
function rangeOnIos({
  now,
  programStart,
  programEnd,
  windowLength,
  loadedAt,
  position,
}: LiveWindowInputs): SliderRange {
  const sinceLoad = Math.min(programEnd, now) - loadedAt;
  const reachable = Math.min(now, programEnd) - Math.max(now - windowLength, programStart);
  const minSliderValue = windowLength - reachable + sinceLoad;
  return {
    minSliderValue,
    maxSliderValue: windowLength + sinceLoad,
    // Not `minSliderValue`: when a new programme has just begun, the picture still belongs to the previous one.
    hasLostPausedPosition: position <= now - loadedAt,
  };
}

/**
 * Returns the positions between which the user can seek on Android. There, position 0 is the current start of the
 * window, which moves on with time.
 */
function rangeOnAndroid(inputs: LiveWindowInputs): SliderRange {
  const { now, programStart, programEnd, windowLength, pausedAt, position, liveEdgeAtLoad } = inputs;
  const hasLostPausedPosition = pausedAt !== undefined && position - (now - pausedAt) <= 0;
  if (now <= programEnd) {
    return { minSliderValue: Math.max(0, windowLength - (now - programStart)), hasLostPausedPosition };
  }
  const sinceEnd = now - programEnd;
  return {
    minSliderValue: Math.max(0, windowLength - sinceEnd - (programEnd - programStart)),
    maxSliderValue: liveEdgeAtLoad - sinceEnd,
    hasLostPausedPosition,
  };
}

/**
 * Returns in which part of a live programme the user can seek. The slider spans the whole programme. Its left padding
 * is the part that the stream no longer contains, its right padding the part that hasn't been broadcast yet.
 */
export function liveWindow(inputs: LiveWindowInputs): LiveWindow {
  const { now, programStart, programEnd, windowLength, isStartOver, isIos } = inputs;
  const length = programEnd - programStart;
  const range = isIos ? rangeOnIos(inputs) : rangeOnAndroid(inputs);
  return {
    ...(isStartOver ? { hasLostPausedPosition: false } : range),
    leftPaddingShare: clampShare((now - windowLength - programStart) / length),
    rightPaddingShare: clampShare(1 - (now - programStart) / length),
  };
}

/** Viewers who are less than this behind the live edge count as watching live. Every stream has some delay. */
export const BEHIND_LIVE_SECONDS = 10;

interface StartOverInputs {
  now: number;
  programStart: number;
  /** The length of the part of the running stream in which the user can seek. */
  windowLength: number;
  /** How far back a start-over stream of the channel can begin. */
  startOverWindowLength: number;
  isStartOver: boolean;
}

/**
 * If a programme's beginning is less than this time after the start of the window, the player can't seek to it: the
 * window moves on, and the beginning would be lost before the seek has ended. To start the programme over, the player
 * then opens a new stream.
 */
const VANISHING_SECONDS = 10;

/**
 * Decides how to start a live programme over. `seek`: the running stream still contains the beginning. `restart`: a
 * start-over stream already plays and begins again. `load`: a new start-over stream is needed. It begins at `from`, in
 * seconds since the epoch.
 */
export function startOverPlan(inputs: StartOverInputs): { kind: 'seek' } | { kind: 'restart' | 'load'; from: number } {
  const { now, programStart, windowLength, startOverWindowLength, isStartOver } = inputs;
  const from = Math.max(now - startOverWindowLength, programStart);
  if (isStartOver) return { kind: 'restart', from };
  return now - programStart < windowLength - VANISHING_SECONDS ? { kind: 'seek' } : { kind: 'load', from };
}
