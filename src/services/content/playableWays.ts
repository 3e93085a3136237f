/** In which ways an item can be watched. The detail page's buttons and what a press on them does must agree on these. */
import { isOnAir } from './airTimes';
import { PlaybackTypes } from './enumerations';
import { isEpisodeOrProgram, isSeries, isVodData } from './typeGuards';
import type { ChannelMetadata, ContentMetadata } from './types';

const hasEntryOfType = (item: ContentMetadata, type: PlaybackTypes, nowMs: number) =>
  !isOnAir(item, nowMs) && !!item.playback_urls?.some((entry) => entry.type === type);

export const hasTrailer = (item: ContentMetadata, nowMs: number) => hasEntryOfType(item, PlaybackTypes.trailer, nowMs);

export const hasMovieStream = (item: ContentMetadata, nowMs: number) =>
  hasEntryOfType(item, PlaybackTypes.movie, nowMs) && !item.deepLink?.url;

/** Plays in the app of the service that offers it. Live TV does so only where it is marked as such. */
export const isProviderAppItem = (item: ContentMetadata, nowMs: number) =>
  !!item.deepLink?.url && (!!item.isLTE || !isOnAir(item, nowMs));

/** A broadcast that has begun, with a stream of its own or of its channel. */
export function isProgrammeWatchable(item: ContentMetadata, channel: ChannelMetadata | undefined, nowMs: number) {
  const hasStream =
    !!item.playback_urls?.[0]?.url || (!!channel?.playback_urls?.[0]?.url && !isProviderAppItem(item, nowMs));
  const { air_time_start: start, air_time_end: end } = item;
  return hasStream && (isSeries(item) || (!!start && !!end && start * 1000 <= nowMs));
}

export const isOnDemandEpisode = (item: ContentMetadata) => isEpisodeOrProgram(item) && isVodData(item);

/** Whether there is anything to watch at all. */
export const isPlayable = (item: ContentMetadata, nowMs: number) =>
  isOnAir(item, nowMs) ||
  isProviderAppItem(item, nowMs) ||
  hasTrailer(item, nowMs) ||
  !!item.playback_urls?.[0]?.url ||
  !!item.catchupInstance?.url;
