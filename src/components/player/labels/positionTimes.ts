import type { OsName } from 'src/platform/os';

/** All values are in seconds. Points in time are given in seconds since the epoch. */
export interface PositionInputs {
  os: OsName;
  /** The slider's position and its range. */
  position: number;
  min: number;
  max: number;
  /** The length of the part of a live stream that can be watched again. Undefined for films and recordings. */
  timeShiftDuration?: number;
  pausedSince?: number;
  /** 0 for films and recordings, and for live television while the current programme isn't known. */
  programStart: number;
  programEnd: number;
  videoDuration?: number;
  isStartOver: boolean;
  prePadding: number;
}

const hasLiveEdge = ({ os, timeShiftDuration, programStart, isStartOver }: PositionInputs) => {
  'worklet';
  return os === 'android' && !!timeShiftDuration && !!programStart && !isStartOver;
};

/**
 * Returns the time between the beginning of the programme and the position. The slider of a live stream only covers the
 * part that can be watched again. If the programme began before that part, the time in between is added. If no programme
 * is known, the time counts from the beginning of the slider.
 */
const sinceProgramStart = (inputs: PositionInputs, now: number) => {
  'worklet';
  const position = inputs.position - inputs.min;
  if (!inputs.timeShiftDuration || !inputs.programStart) return position;
  return position + Math.max(0, now - inputs.timeShiftDuration - inputs.programStart);
};

export function elapsedTime(inputs: PositionInputs, now: number): number {
  'worklet';
  const { timeShiftDuration = 0, pausedSince, programStart, programEnd, position, max } = inputs;
  if (!hasLiveEdge(inputs)) return sinceProgramStart(inputs, now) - (timeShiftDuration ? inputs.prePadding : 0);
  // `max - position` is the distance from the live edge. On Android, it doesn't grow during a pause, although the live
  // edge moves on. So the length of the pause is subtracted, too.
  const pausedFor = pausedSince ? Math.min(now - pausedSince, timeShiftDuration) : 0;
  return Math.max(0, Math.min(now, programEnd) - (max - position) - pausedFor - programStart);
}

export function remainingTime(inputs: PositionInputs, now: number): number {
  'worklet';
  const duration = inputs.videoDuration || inputs.programEnd - inputs.programStart;
  // The duration is 0 if a stream has failed before its length was known. The remaining time is 0 then, too.
  return duration && duration - elapsedTime(inputs, now);
}
