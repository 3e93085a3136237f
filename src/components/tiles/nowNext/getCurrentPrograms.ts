import { isOnAir } from 'src/services/content/airTimes';
import type { NowNextData, ProgramMetadata } from 'src/services/content/types';

export interface ShownPrograms {
  current?: ProgramMetadata;
  /** Undefined if the next programme isn't known. */
  next?: ProgramMetadata;
}

/**
 * Returns the programmes that a channel's tile shows at this moment. Between two programmes it keeps those that it
 * showed before.
 */
export function getCurrentPrograms(
  shown: ShownPrograms,
  { now, next, future }: NowNextData,
  nowMs: number,
): ShownPrograms {
  const isShowing = (program?: ProgramMetadata) => !!program && isOnAir(program, nowMs);
  const known = (program?: ProgramMetadata) => (program?.air_time_start ? program : undefined);
  // Also if it is already shown: its end changes when a match runs over.
  if (isShowing(now)) return { current: now, next: known(next) ?? shown.next };
  if (isShowing(next)) return { current: next, next: known(future) };
  if (isShowing(future)) return { current: future };
  // A tile without programmes is one whose programmes have only now loaded.
  return shown.current?.id ? shown : { current: now, next: known(next) };
}
