import type { ChannelMetadata, ContentMetadata, NowNextData } from './types';

export const hasEnded = ({ air_time_end: end }: ContentMetadata, nowMs: number) => !!end && end * 1000 < nowMs;

/**
 * The programme that a channel shows now. If the record is out of date, its `now` has already ended, and the programme
 * in `next` is returned. The same happens if `now` has no end, because players would treat it as a recording. Undefined
 * if `next` is then missing, too.
 */
export function runningProgramme(record: NowNextData | undefined, nowMs: number): ContentMetadata | undefined {
  const { now, next } = record ?? {};
  if (now?.air_time_end && !hasEnded(now, nowMs)) return now;
  return next?.id ? next : undefined;
}

/**
 * The item to play when the viewer presses a channel's tile: the running programme, or the channel itself if the guide
 * has no programme. If the channel list doesn't contain the channel either, this is the now/next record, for which the
 * player shows an error.
 */
export const playableOf = (record: NowNextData, channel: ChannelMetadata | undefined, nowMs: number): ContentMetadata =>
  runningProgramme(record, nowMs) ?? channel ?? record;
