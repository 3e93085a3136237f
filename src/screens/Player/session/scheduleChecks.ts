import { TimeUnit } from 'src/services/time/TimeUnit';
import { BLOCKED_PROGRAMS_MAX_AGE_MS } from 'src/store/programs/programsAge';
import type { ScheduledProgram } from './derivedState';

const BEFORE_CHANGE_MS = TimeUnit.MINUTES.toMillis(1);
const AFTER_CHANGE_MS = TimeUnit.MINUTES.toMillis(5);
const MIN_BEHIND_MS = TimeUnit.MINUTES.toMillis(2);
const MAX_SPREAD_MS = TimeUnit.MINUTES.toMillis(4);

/** The age of the programmes at which they are loaded again if the viewer may not watch one of them. */
const MAX_AGE_MS = {
  /** The programme before may still be on, and the viewer is waiting. */
  now: BLOCKED_PROGRAMS_MAX_AGE_MS,
  /** The programme may begin early. */
  soon: TimeUnit.MINUTES.toMillis(5),
};

interface CheckInputs {
  /** When the channel shows something that the viewer may not watch. */
  block?: keyof typeof MAX_AGE_MS;
  /** From 0 to 1, another value for each client. Otherwise, everybody would send the request at the same moment. */
  spread: number;
  /** How far the picture is behind live. */
  behindMs: number;
  nowMs: number;
}

/**
 * The guide can change while people watch, because a match runs over or the news begin early. So the player loads the
 * channel's programmes again shortly before one programme ends and the next one begins. Some broadcasters correct the guide
 * only after that, so the player also loads them a few minutes after the start. Near a programme that the viewer may not
 * watch, it loads them more often. Viewers behind live reach the end later, and need one more check before they do.
 *
 * Returns the latest of these times that has passed, or 0 if none has.
 */
export function lastCheckDueMs(program: ScheduledProgram, { block, spread, behindMs, nowMs }: CheckInputs): number {
  const spreadMs = spread * MAX_SPREAD_MS;
  const [startMs, endMs] = [program.air_time_start * 1000, program.air_time_end * 1000];
  const dueTimes = [
    startMs - BEFORE_CHANGE_MS - spreadMs,
    startMs + AFTER_CHANGE_MS + spreadMs,
    endMs - BEFORE_CHANGE_MS - spreadMs,
    behindMs > MIN_BEHIND_MS ? endMs + behindMs - BEFORE_CHANGE_MS : 0,
    block ? nowMs - MAX_AGE_MS[block] : 0,
  ];
  return Math.max(0, ...dueTimes.filter((dueMs) => dueMs <= nowMs));
}
