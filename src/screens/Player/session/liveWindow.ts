/** All in seconds; points in time since the epoch, positions those of the stream. */
export interface LiveWindowInputs {
  now: number;
  programStart: number;
  programEnd: number;
  /** How much of the stream can be sought. */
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
  /** What the user paused at can't be played any more. */
  hasLostPausedPosition: boolean;
}

type SliderRange = Pick<LiveWindow, 'minSliderValue' | 'maxSliderValue' | 'hasLostPausedPosition'>;

const withinOne = (share: number) => Math.min(1, Math.max(0, share));

/** On iOS positions count from where the stream was loaded. */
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
    hasLostPausedPosition: position <= minSliderValue,
  };
}

/** On Android they count from the window's start, which moves on. */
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
 * What of a programme on air can be sought. The slider spans the programme: what has left the stream's window is missing
 * on its left, what has not been on air yet on its right.
 */
export function liveWindow(inputs: LiveWindowInputs): LiveWindow {
  const { now, programStart, programEnd, windowLength, isStartOver, isIos } = inputs;
  const length = programEnd - programStart;
  const range = isIos ? rangeOnIos(inputs) : rangeOnAndroid(inputs);
  return {
    ...(isStartOver ? { hasLostPausedPosition: false } : range),
    leftPaddingShare: withinOne((now - windowLength - programStart) / length),
    rightPaddingShare: withinOne(1 - (now - programStart) / length),
  };
}

interface StartOverInputs {
  now: number;
  programStart: number;
  /** How much of the running stream can be sought. */
  windowLength: number;
  /** How far back the channel can be started over. */
  startOverWindowLength: number;
  isStartOver: boolean;
}

/** What is so close to the end of the window is gone before it has loaded. */
const VANISHING_SECONDS = 10;

/**
 * How a programme on air starts over: within the running stream where that still holds the beginning, in the start-over
 * stream that already runs, or in a new one from a time (seconds since the epoch).
 */
export function startOverPlan(inputs: StartOverInputs): { kind: 'seek' } | { kind: 'restart' | 'load'; from: number } {
  const { now, programStart, windowLength, startOverWindowLength, isStartOver } = inputs;
  const from = Math.max(now - startOverWindowLength, programStart);
  if (isStartOver) return { kind: 'restart', from };
  return now - programStart < windowLength - VANISHING_SECONDS ? { kind: 'seek' } : { kind: 'load', from };
}
