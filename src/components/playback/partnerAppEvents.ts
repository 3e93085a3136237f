/** The analytics events for an item that opens in a partner's app, where the client can't see it play. */

import { isCatchup, isLive } from 'src/services/content/airTimes';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import type { ContentProvider } from 'src/services/data-manager/partners';
import { StreamOrigin } from 'src/services/playback/playerConstants';
import type { PlaybackOrigin } from 'src/store/player/types';
import { SWRVE_MOVIE_VIEWED, SWRVE_SERIES_VIEWED, SWRVE_VIDEO_PLAYED } from 'src/tracking/events/eventNames';
import { getTrackingPlaybackAttributes } from 'src/tracking/events/playbackAttributes';
import type { Track } from 'src/tracking/events/types';
import { movieViewedAttributes, seriesViewedAttributes } from 'src/tracking/events/viewedAttributes';

interface PartnerPlayback {
  item: ContentMetadata;
  provider: ContentProvider | undefined;
  channel: ChannelMetadata | undefined;
  origin: PlaybackOrigin;
}

function lengthSeconds({ duration, air_time_start: start = 0, air_time_end: end = 0 }: ContentMetadata): number {
  return duration ? duration * 60 : end - start;
}

export function partnerPlayedAttributes({ item, provider, channel, origin }: PartnerPlayback) {
  return getTrackingPlaybackAttributes({
    event: SWRVE_VIDEO_PLAYED,
    isLive: isLive(item),
    isCatchup: isCatchup(item),
    videoItem: item,
    contentProviderName: provider?.name ?? '',
    videoDuration: lengthSeconds(item),
    playerTimeOnScreen: 0,
    playerCurrentTime: 0,
    liveChannel: channel,
    swrveData: { ...origin, streamOrigin: `${StreamOrigin.DEEPLINK}${provider?.appLink ?? ''}` },
    url: item.deepLink?.url,
  });
}

export function trackPartnerViewed(track: Track, { item, provider, channel }: PartnerPlayback, localHour: number) {
  if (!item.season_no && !item.episode_no) {
    const view = { contentProvider: provider?.name ?? '', lengthMinutes: lengthSeconds(item) / 60, localHour };
    track(SWRVE_MOVIE_VIEWED, movieViewedAttributes(item, view));
    return;
  }
  const contentProvider = provider?.name ?? String(channel?.contentProviderId ?? '');
  const view = { contentProvider, lengthMinutes: item.duration, localHour };
  track(SWRVE_SERIES_VIEWED, seriesViewedAttributes(item, view));
}
