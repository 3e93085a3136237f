import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';

const MINUTE_MS = 60_000;
const HOUR_MS = 3_600_000;
const DAYS_EACH_WAY = 7;

export type JumpTarget = 'previousDay' | 'nextDay' | 'now' | 'primeTime';

/** All times are milliseconds since the epoch. */
interface ShownTimes {
  nowMs: number;
  /** The start of the day in the guide, in local time. */
  dayStartMs: number;
  /** The times at the left and the right end of the visible programmes. */
  leftMs: number;
  rightMs: number;
  /** The hour at which prime time begins, by the device's clock. */
  primeTime: number;
}

/**
 * Returns the targets of the buttons at both ends of the time bar: the neighbouring day, the current time or prime
 * time.
 */
export function jumpMarkers({ nowMs, dayStartMs, leftMs, rightMs, primeTime }: ShownTimes): {
  left?: JumpTarget;
  right?: JumpTarget;
} {
  const dayEndMs = endOfDay(dayStartMs).getTime();
  const isBetween = (timeMs: number, firstMs: number, lastMs: number) => firstMs <= timeMs && timeMs <= lastMs;

  const hasPreviousDay =
    addDays(dayStartMs, -1) > addDays(nowMs, -DAYS_EACH_WAY - 1) &&
    isBetween(leftMs + MINUTE_MS, dayStartMs, dayStartMs + HOUR_MS);
  const hasNextDay =
    addDays(dayStartMs, 1) < addDays(nowMs, DAYS_EACH_WAY) && isBetween(rightMs, dayEndMs - HOUR_MS, dayEndMs);
  const isNowNear = nowMs + HOUR_MS > leftMs && nowMs - HOUR_MS < rightMs;
  const isNowShown = leftMs < nowMs && nowMs < rightMs;
  const isNowToRight = !isNowNear && !hasNextDay && leftMs < nowMs;
  const isNowToLeft = !isNowShown && !hasPreviousDay && leftMs > nowMs;
  const isPrimeTimeToCome =
    primeTime !== 0 && !isNowToRight && !hasNextDay && rightMs < new Date(dayStartMs).setHours(primeTime);

  return {
    left: hasPreviousDay ? 'previousDay' : isNowToLeft ? 'now' : undefined,
    right: hasNextDay ? 'nextDay' : isNowToRight ? 'now' : isPrimeTimeToCome ? 'primeTime' : undefined,
  };
}
