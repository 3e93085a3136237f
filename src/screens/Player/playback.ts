/** What the player shows for an item: its stream, or why it may not be watched. */
import { isTvChannel, isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { PlayerItemConfig } from 'src/store/player/types';

export interface PlaybackViewer {
  isGuest: boolean;
  isGeoblocked: boolean;
  countryCode: string;
  profile?: Pick<Profile, 'parentalLevel'>;
}

export type Refusal = 'login' | 'blackout' | 'ageLimit';

export function refusalOf(item: ContentMetadata, viewer: PlaybackViewer): Refusal | undefined {
  if (viewer.isGuest || viewer.isGeoblocked) return 'login';
  if (item.blackedOut) return 'blackout';
  if (Number(item.parental_rating ?? 0) > ageLimitOf(viewer.profile, viewer.countryCode)) return 'ageLimit';
  return undefined;
}

/** Live programmes run on their channel's stream; past ones and the catalogue have streams of their own. */
export function streamOf(
  { videoItem, nowNextItem, playbackType }: PlayerItemConfig,
  channelWithId: (id: string | undefined) => ContentMetadata | undefined,
  nowMs: number,
): string | undefined {
  if (!videoItem) return undefined;
  if (playbackType) {
    const stream = videoItem.playback_urls?.find(({ type }) => type === playbackType);
    if (stream) return stream.url;
  }
  if (isVodData(videoItem)) return videoItem.playback_urls?.[0]?.url;
  if (isTvChannel(videoItem)) return videoItem.playback_urls?.[0]?.url;
  if (videoItem.air_time_end && videoItem.air_time_end * 1000 <= nowMs) return videoItem.catchupInstance?.url;
  if (videoItem.air_time_start && videoItem.air_time_start * 1000 > nowMs) return undefined;
  const channel = isTvChannel(nowNextItem)
    ? nowNextItem
    : channelWithId(nowNextItem?.channel_id ?? videoItem.channel_id);
  return channel?.playback_urls?.[0]?.url;
}
