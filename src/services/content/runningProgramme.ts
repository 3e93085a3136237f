import type { ChannelMetadata, ContentMetadata, NowNextData } from './types';

export const hasEnded = ({ air_time_end: end }: ContentMetadata, nowMs: number) => !!end && end * 1000 < nowMs;

/**
 * What a channel shows now, though its record may be from before the last programme's end. A programme without an end is
 * none: players would take it for a recording. Nothing where the guide knows of no programme.
 */
export function runningProgramme(record: NowNextData | undefined, nowMs: number): ContentMetadata | undefined {
  const { now, next } = record ?? {};
  if (now?.air_time_end && !hasEnded(now, nowMs)) return now;
  return next?.id ? next : undefined;
}

/**
 * What the press of a channel's tile plays. The guide's gaps leave the channel itself; of one that isn't listed the player
 * says that it can't be played.
 */
export const playableOf = (record: NowNextData, channel: ChannelMetadata | undefined, nowMs: number): ContentMetadata =>
  runningProgramme(record, nowMs) ?? channel ?? record;
