import { TimeUnit } from 'src/services/time/TimeUnit';
import { BLOCKED_PROGRAMS_MAX_AGE_MS } from 'src/store/programs/programsAge';
import type { ScheduledProgram } from './derivedState';

const BEFORE_END_MS = TimeUnit.MINUTES.toMillis(1);
const AFTER_START_MS = TimeUnit.MINUTES.toMillis(5);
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
 * the planned end, and the others a few minutes after it, when the player already shows the next title. In between, there is
 * little to learn. Only viewers whose picture is blocked need the correction at once, because the match may still be on.
 */
export function lastCheckDueMs(program: ScheduledProgram, { isBlocked, spread, nowMs }: CheckInputs): number {
  const spreadMs = spread * MAX_SPREAD_MS;
  const dueTimes = [
    program.air_time_start * 1000 + AFTER_START_MS + spreadMs,
    program.air_time_end * 1000 - BEFORE_END_MS - spreadMs,
    isBlocked ? nowMs - BLOCKED_PROGRAMS_MAX_AGE_MS : 0,
  ];
  return Math.max(0, ...dueTimes.filter((dueMs) => dueMs <= nowMs));
}
