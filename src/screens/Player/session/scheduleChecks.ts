import { TimeUnit } from 'src/services/time/TimeUnit';
import { BLOCKED_PROGRAMS_MAX_AGE_MS } from 'src/store/programs/programsAge';
import type { ScheduledProgram } from './derivedState';

const MIN_DISTANCE_MS = TimeUnit.MINUTES.toMillis(1);
const MAX_SPREAD_MS = TimeUnit.MINUTES.toMillis(4);

interface CheckInputs {
  isBlocked: boolean;
  /** From 0 to 1, another value for each client. Otherwise, everybody would send the request at the same moment. */
  spread: number;
  nowMs: number;
}

/**
 * Returns the latest time at which the player had to load the channel's programmes again, or 0. Broadcasters move
 * programmes while people watch: a match runs over, or the news begin early. Most of them correct the guide shortly before
 * the planned end, the others a few minutes after it. In between, there is little to learn. Only viewers whose picture is
 * blocked need the correction at once, because the match may still be on.
 */
export function lastCheckDueMs(program: ScheduledProgram, { isBlocked, spread, nowMs }: CheckInputs): number {
  const distanceMs = MIN_DISTANCE_MS + spread * MAX_SPREAD_MS;
  const afterStart = program.air_time_start * 1000 + distanceMs;
  const beforeEnd = program.air_time_end * 1000 - distanceMs;
  const whileBlocked = isBlocked ? nowMs - BLOCKED_PROGRAMS_MAX_AGE_MS : 0;
  return Math.max(0, ...[afterStart, beforeEnd, whileBlocked].filter((dueMs) => dueMs <= nowMs));
}
