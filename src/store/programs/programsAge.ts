import { isOutdated, noteRequest } from 'src/services/refresh/requestTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';

/**
 * The age at which a channel's programmes are loaded again while a player may not show its current one. The programme
 * before may have run over, and the viewer is waiting.
 */
export const BLOCKED_PROGRAMS_MAX_AGE_MS = TimeUnit.MINUTES.toMillis(1);

const requestName = (channelId: string) => `programs of ${channelId}`;

export function noteProgramsRequest(channelIds: readonly string[]) {
  for (const id of channelIds) noteRequest(requestName(id));
}

/** Whether the last request for a channel's programmes is longer ago than `maxAgeMs`, or there was none. */
export const areProgramsOutdated = (channelId: string, maxAgeMs: number) =>
  isOutdated(requestName(channelId), maxAgeMs);
