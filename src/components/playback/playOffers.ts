import { isOnAir } from 'src/services/content/airTimes';
import { PlaybackTypes } from 'src/services/content/enumerations';
import { isEpisodeOrProgram, isSeries, isVodData } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';

/**
 * Whether an item plays in a partner's app. A live programme plays in this client, unless only the partner may show it.
 */
const isPartnerAppItem = (item: ContentMetadata, nowMs: number) =>
  !!item.deepLink?.url && (!isOnAir(item, nowMs) || !!item.isLTE);

const hasStreamOf = (item: ContentMetadata, playbackType: PlaybackTypes) =>
  !!item.playback_urls?.some(({ type }) => type === playbackType);

/** Whether a programme has a stream and has begun. A series has no start time, so it only needs a stream. */
function isPlayableProgram(item: ContentMetadata, channel: ChannelMetadata | undefined, nowMs: number): boolean {
  const hasStream =
    !!item.playback_urls?.[0]?.url || (!!channel?.playback_urls?.[0]?.url && !isPartnerAppItem(item, nowMs));
  const { air_time_start: start, air_time_end: end } = item;
  const hasBegun = !!start && !!end && start * 1000 <= nowMs;
  return hasStream && (hasBegun || isSeries(item));
}

export const hasSource = (item: ContentMetadata, nowMs: number) =>
  !!item.playback_urls?.[0]?.url || !!item.catchupInstance?.url || isOnAir(item, nowMs);

/**
 * Returns which play buttons make sense for an item: watch, trailer or partner app. Whether the user may watch the item
 * isn't checked here.
 */
export function playOffers(item: ContentMetadata, channel: ChannelMetadata | undefined, nowMs: number) {
  const isLive = isOnAir(item, nowMs);
  const partnerApp = isPartnerAppItem(item, nowMs);
  const isFilm = !isLive && hasStreamOf(item, PlaybackTypes.movie) && !item.deepLink?.url;
  const isOnDemandEpisode = isEpisodeOrProgram(item) && isVodData(item) && !partnerApp;
  return {
    watch: hasSource(item, nowMs) && (isFilm || isOnDemandEpisode || isPlayableProgram(item, channel, nowMs)),
    trailer: !isLive && hasStreamOf(item, PlaybackTypes.trailer),
    partnerApp,
  };
}
