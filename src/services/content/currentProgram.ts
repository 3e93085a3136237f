import { isOnAir } from './airTimes';
import type { ChannelMetadata, ContentMetadata, NowNextData } from './types';

export const hasEnded = ({ air_time_end: end }: ContentMetadata, nowMs: number) => !!end && end * 1000 < nowMs;

/**
 * The programme that a channel shows now. Usually this is `now`. If `now` has already ended, the record is out of date,
 * and a later programme is returned. `next` is also returned if `now` has no end time, because players would treat `now`
 * as a recording. The result is undefined if the record contains no such programme, or is too old.
 */
export function currentProgram(record: NowNextData | undefined, nowMs: number): ContentMetadata | undefined {
  const { now, next, future } = record ?? {};
  if (now?.air_time_end && !hasEnded(now, nowMs)) return now;
  if (next?.id && !hasEnded(next, nowMs)) return next;
  return future && isOnAir(future, nowMs) ? future : undefined;
}

/**
 * The item to play when the viewer presses a channel's tile. This is the running programme. If the guide has none, it
 * is the channel itself. If the channel is missing, too, it is the now/next record, for which the player shows an
 * error.
 */
export const playableOf = (record: NowNextData, channel: ChannelMetadata | undefined, nowMs: number): ContentMetadata =>
  currentProgram(record, nowMs) ?? channel ?? record;
