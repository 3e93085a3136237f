/** All in seconds. */
export interface SkipInputs {
  playerCurrentTime: number;
  videoDuration: number;
  isLive: boolean;
  /** What can be sought, where that is not the whole video. */
  minSliderValue?: number;
  maxSliderValue?: number;
  pausedByUser: boolean;
  /** Since the epoch. */
  playerPausedTimeStamp?: number;
  skipBackInterval: number;
  skipForwardInterval: number;
}

export interface SkipState {
  /** The shown position leads, and the video's own reports are not to move it. */
  isSeeking: boolean;
  /** What the presses of the running burst add up to. */
  seekingTime: number;
  isCastSkipFinished: boolean;
  /** Whether the end stops the forward button. */
  hasForwardLimit: boolean;
}

export const initialSkipState: SkipState = {
  isSeeking: false,
  seekingTime: 0,
  isCastSkipFinished: true,
  hasForwardLimit: true,
};

const endOf = ({ maxSliderValue, videoDuration }: SkipInputs) => maxSliderValue || videoDuration;
const startOf = ({ minSliderValue }: SkipInputs) => minSliderValue || 0;

/** The position to show at once. */
export const shownAfterSkip = (inputs: SkipInputs, delta: number) =>
  delta > 0
    ? Math.min(inputs.playerCurrentTime + delta, endOf(inputs))
    : Math.max(inputs.playerCurrentTime + delta, startOf(inputs));

/** Where the video goes in the end. */
export function skipTarget(inputs: SkipInputs, delta: number): number {
  const position = inputs.playerCurrentTime + delta;
  if (delta > 0) return Math.min(position, inputs.isLive ? endOf(inputs) : inputs.videoDuration);
  return Math.max(position, inputs.isLive ? startOf(inputs) : 0);
}

/** The live edge has moved on by more than one skip since the user paused. */
export function isBehindEdge(state: SkipState, inputs: SkipInputs, nowSeconds: number): boolean {
  const pausedFor = inputs.playerPausedTimeStamp ? nowSeconds - inputs.playerPausedTimeStamp : 0;
  return inputs.playerCurrentTime < endOf(inputs) + pausedFor - forwardSize(state, inputs);
}

const forwardSize = ({ seekingTime }: SkipState, { skipForwardInterval }: SkipInputs) =>
  Math.max(seekingTime, skipForwardInterval);

/** What the skip buttons show. "Available" keeps the name that the overlay knows: true takes the button away. */
export function skipButtons(state: SkipState, inputs: SkipInputs) {
  const skip_forward_time = forwardSize(state, inputs);
  return {
    skip_back_time: Math.max(-state.seekingTime, inputs.skipBackInterval),
    skip_forward_time,
    isSkipBackAvailable: inputs.playerCurrentTime <= startOf(inputs),
    isSkipForwardAvailable: state.hasForwardLimit && inputs.playerCurrentTime + skip_forward_time >= endOf(inputs),
  };
}
