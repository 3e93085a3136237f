/** All values are in seconds. */
export interface SkipInputs {
  playerCurrentTime: number;
  videoDuration: number;
  isLive: boolean;
  /**
   * The first and the last position to which the user can seek. If they are missing, the user can seek in the whole
   * video.
   */
  minSliderValue?: number;
  maxSliderValue?: number;
  pausedByUser: boolean;
  /** When the user has paused, in seconds since the epoch. */
  playerPausedTimeStamp?: number;
  skipBackInterval: number;
  skipForwardInterval: number;
}

export interface SkipState {
  /**
   * While this is true, the displayed position is the target of the seek, and the video's progress events must not
   * change it.
   */
  isSeeking: boolean;
  /** The sum of the skips that the user has pressed since the last seek. */
  seekingTime: number;
  isCastSkipFinished: boolean;
  /**
   * Whether the forward button is disabled near the end. False while a paused live stream is far enough behind the live
   * edge to skip forward.
   */
  hasForwardLimit: boolean;
}

export const initialSkipState: SkipState = {
  isSeeking: false,
  seekingTime: 0,
  isCastSkipFinished: true,
  hasForwardLimit: true,
};

const endOf = ({ maxSliderValue, videoDuration }: SkipInputs) => maxSliderValue || videoDuration;
/**
 * The start of a live stream's window can overtake the picture, for example during a pause. A skip back then stays where
 * it is: at the start of the window, it would have gone forward.
 */
const startOf = ({ minSliderValue = 0, playerCurrentTime }: SkipInputs) => Math.min(minSliderValue, playerCurrentTime);

/** Returns the position that the player displays as soon as a skip button is pressed. */
export const shownAfterSkip = (inputs: SkipInputs, delta: number) =>
  delta > 0
    ? Math.min(inputs.playerCurrentTime + delta, endOf(inputs))
    : Math.max(inputs.playerCurrentTime + delta, startOf(inputs));

/** Returns the position to which the video seeks after the last press. */
export function skipTarget(inputs: SkipInputs, delta: number): number {
  const position = inputs.playerCurrentTime + delta;
  if (delta > 0) return Math.min(position, inputs.isLive ? endOf(inputs) : inputs.videoDuration);
  return Math.max(position, inputs.isLive ? startOf(inputs) : 0);
}

/** Whether the live edge is more than one skip ahead of the position. The live edge moves on during a pause. */
export function isBehindEdge(state: SkipState, inputs: SkipInputs, nowSeconds: number): boolean {
  const pausedFor = inputs.playerPausedTimeStamp ? nowSeconds - inputs.playerPausedTimeStamp : 0;
  return inputs.playerCurrentTime < endOf(inputs) + pausedFor - forwardSize(state, inputs);
}

const forwardSize = ({ seekingTime }: SkipState, { skipForwardInterval }: SkipInputs) =>
  Math.max(seekingTime, skipForwardInterval);

/**
 * Returns the seconds that the skip buttons show, and their state. Despite their names, `isSkipBackAvailable` and
 * `isSkipForwardAvailable` are true while the button is disabled.
 */
export function skipButtons(state: SkipState, inputs: SkipInputs) {
  const skip_forward_time = forwardSize(state, inputs);
  return {
    skip_back_time: Math.max(-state.seekingTime, inputs.skipBackInterval),
    skip_forward_time,
    isSkipBackAvailable: inputs.playerCurrentTime <= startOf(inputs),
    isSkipForwardAvailable: state.hasForwardLimit && inputs.playerCurrentTime + skip_forward_time >= endOf(inputs),
  };
}
