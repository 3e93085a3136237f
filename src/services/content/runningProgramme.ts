import type { ChannelMetadata, ContentMetadata, NowNextData } from './types';

export const hasEnded = ({ air_time_end: end }: ContentMetadata, nowMs: number) => !!end && end * 1000 < nowMs;

/**
 * The programme that a channel shows now. This can be the record's next programme, because the record may be out of
 * date. A programme without an end is ignored, because players would treat it as a recording. Undefined if the guide
 * has no programme.
 */
export function runningProgramme(record: NowNextData | undefined, nowMs: number): ContentMetadata | undefined {
  const { now, next } = record ?? {};
  if (now?.air_time_end && !hasEnded(now, nowMs)) return now;
  return next?.id ? next : undefined;
}

/**
 * The item to play when the viewer presses a channel's tile. If the guide has no programme, this is the channel itself.
 * For a channel that is not in the channel list, the player shows an error.
 */
export const playableOf = (record: NowNextData, channel: ChannelMetadata | undefined, nowMs: number): ContentMetadata =>
  runningProgramme(record, nowMs) ?? channel ?? record;
