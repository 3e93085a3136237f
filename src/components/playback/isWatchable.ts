import { isOnAir } from 'src/services/content/airTimes';
import { hasEnded } from 'src/services/content/currentProgram';
import { VodTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import { isAvailable } from './isAvailable';
import { playOffers } from './playOffers';

/**
 * Whether an episode can be watched at this time, perhaps after it was rented. This isn't true of a broadcast that has
 * not begun, or that has ended on a channel without catch-up.
 */
export function isWatchable(episode: ContentMetadata, nowMs: number): boolean {
  if (episode.vod_type === VodTypes.TVOD || isOnAir(episode, nowMs)) return true;
  const { watch, partnerApp } = playOffers(episode, undefined, nowMs);
  // Some ended broadcasts have a stream only as catch-up. `playOffers` accepts it if it knows the channel.
  const hasCatchup = hasEnded(episode, nowMs) && !!episode.catchupInstance?.url;
  return (watch || partnerApp || hasCatchup) && isAvailable(episode, undefined, nowMs);
}
