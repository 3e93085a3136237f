import type { OsName } from 'src/platform/os';

/** All in seconds; points in time since the epoch. */
export interface PositionInputs {
  os: OsName;
  /** Where the slider stands, and its range. */
  position: number;
  min: number;
  max: number;
  /** How much of a live stream can be watched again; nothing for what has a beginning of its own. */
  timeShiftDuration?: number;
  pausedSince?: number;
  programmeStart: number;
  programmeEnd: number;
  videoDuration?: number;
  isStartOver: boolean;
  prePadding: number;
}

const hasLiveEdge = ({ os, timeShiftDuration, isStartOver }: PositionInputs) => {
  'worklet';
  return os === 'android' && !!timeShiftDuration && !isStartOver;
};

/** From the beginning of the programme: the slider of a live stream begins where its window does. */
const sinceProgrammeStart = (inputs: PositionInputs, now: number) => {
  'worklet';
  const position = inputs.position - inputs.min;
  if (!inputs.timeShiftDuration) return position;
  return position + Math.max(0, now - inputs.timeShiftDuration - inputs.programmeStart);
};

export function elapsedTime(inputs: PositionInputs, now: number): number {
  'worklet';
  const { timeShiftDuration = 0, pausedSince, programmeStart, programmeEnd, position, max } = inputs;
  if (!hasLiveEdge(inputs)) return sinceProgrammeStart(inputs, now) - (timeShiftDuration ? inputs.prePadding : 0);
  // Android's slider keeps its distance to the live edge while the edge moves on during a pause.
  const pausedFor = pausedSince ? Math.min(now - pausedSince, timeShiftDuration) : 0;
  return Math.max(0, Math.min(now, programmeEnd) - (max - position) - pausedFor - programmeStart);
}

export function remainingTime(inputs: PositionInputs, now: number): number {
  'worklet';
  const duration = inputs.videoDuration || inputs.programmeEnd - inputs.programmeStart;
  // Of a stream that failed before it told its length, nothing is known to be left.
  return duration && duration - elapsedTime(inputs, now);
}
