import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import { translate } from 'src/services/locale/translationSetup';
import { TimeUnit } from 'src/services/time/TimeUnit';
import type { PlaybackOrigin } from 'src/store/player/types';
import type { PlaybackAttributes } from './eventAttributes';
import { SWRVE_VIDEO_END, SWRVE_VIDEO_PAUSED, SWRVE_VIDEO_PLAYED, SWRVE_VIDEO_RESUMED } from './eventNames';
import { checkVideoTypeMixpanel, checkVideoTypeSwrve } from './videoTypes';

export interface PlaybackState {
  event: string;
  isLive?: boolean;
  isCatchup?: boolean;
  isStartOver?: boolean;
  videoItem?: ContentMetadata;
  contentProviderName?: string;
  /** In seconds, like `playerTimeOnScreen` and `playerCurrentTime`. */
  videoDuration?: number;
  /** The time since the last "Video Played" event. */
  playerTimeOnScreen?: number;
  playerCurrentTime?: number;
  liveChannel?: ChannelMetadata;
  swrveData?: PlaybackOrigin;
  url?: string;
}

/**
 * From this percentage on, a video counts as completely played. It is less than 100, because the player always stops
 * shortly before the end.
 */
const WATCHED_WHOLE_PERCENT = 99.9;

/**
 * Whether tracking counts the item as part of a series. It does so for every item that has a `series_id`, even an empty
 * one.
 */
const isSeriesItem = (item?: ContentMetadata) => item?.series_id !== undefined;

function percentOf(duration: number, time: number): number {
  const percent = duration > 0 ? (time * 100) / duration : 0;
  return percent > 0 ? Math.round(percent * 100) / 100 : 0;
}

function contentAttributes(item: ContentMetadata = {}): PlaybackAttributes {
  if (!isSeriesItem(item)) return { content_type_mixpanel: 'single', video_name_mixpanel: item.title || undefined };
  return {
    content_type_mixpanel: 'series',
    episode_number: item.episode_no,
    season_number: item.season_no,
    episode_name: item.episode_title,
    series_name: item.series_title || item.title,
  };
}

function channelAttributes({ isLive, isCatchup, isStartOver, liveChannel }: PlaybackState): PlaybackAttributes {
  return isLive || isCatchup || isStartOver ? { channel_name: liveChannel?.title } : {};
}

/**
 * Returns the attributes that depend on the event. Swrve gets how long the user has watched, and Mixpanel how far the
 * video has played.
 */
export function getPlaybackAttributesByEvent(playback: PlaybackState): PlaybackAttributes {
  const { event, isLive, videoItem, videoDuration = 0, playerTimeOnScreen = 0, playerCurrentTime = 0 } = playback;
  const watchedPercent = isLive ? 0 : percentOf(videoDuration, playerTimeOnScreen);
  const playedPercent = isLive ? 0 : percentOf(videoDuration, playerCurrentTime);
  const isPlayedWhole = playedPercent >= WATCHED_WHOLE_PERCENT;

  const length = { 'length_of_video_(min)': Math.round(TimeUnit.SECONDS.toMinutes(videoDuration)) };
  const content = () => ({
    playback_context_mixpanel: checkVideoTypeMixpanel({ ...playback, vodType: videoItem?.vod_type }),
    ...channelAttributes(playback),
    ...contentAttributes(videoItem),
  });

  switch (event) {
    case SWRVE_VIDEO_PLAYED:
      return {
        ...length,
        asset_media: 'Online',
        stream_origin: 'Original',
        section_selected_from: playback.swrveData?.stripeName ?? '',
        ...content(),
      };
    case SWRVE_VIDEO_PAUSED:
    case SWRVE_VIDEO_RESUMED:
      return { ...length, percent_watched: watchedPercent, percent_watched_mixpanel: playedPercent };
    case SWRVE_VIDEO_END:
      return {
        ...length,
        percent_watched: watchedPercent,
        percent_watched_mixpanel: isPlayedWhole ? 100 : playedPercent,
        video_completed: String(watchedPercent >= 100),
        video_completed_mixpanel: String(isPlayedWhole),
        ...content(),
      };
    default:
      return {};
  }
}

/**
 * Returns a name like "Title S2/E5", with the labels of the app's language. For a live channel, it is the channel's
 * name.
 */
export function getNameOfVideoField({
  isLive,
  videoItem = {},
  liveChannel,
}: Pick<PlaybackState, 'isLive' | 'videoItem' | 'liveChannel'>) {
  if (isLive) return { name_of_video: liveChannel?.title };
  const { title = '', season_no, episode_no } = videoItem;
  const season = season_no === undefined ? '' : `${translate('HOVER_SEASON')}${season_no}`;
  const episode = episode_no ? `${translate('HOVER_EPISODE')}${episode_no}` : '';
  const code = [season, episode].filter(Boolean).join('/');
  return { name_of_video: code ? `${title} ${code}` : title };
}

export function getRouteAttributes(swrveData: PlaybackOrigin = {}): PlaybackAttributes {
  const { playedFrom, stripeName, isBingeWatching, streamOrigin } = swrveData;
  return {
    ...(playedFrom && { screen_selected_from: playedFrom }),
    ...(stripeName && { section_title_played_from: stripeName }),
    ...(isBingeWatching && { triggered_from: 'binge_watching' }),
    ...(streamOrigin && { stream_origin: streamOrigin }),
  };
}

/**
 * Returns the attributes of a playback event for both tracking systems. Each system leaves out those that are meant for
 * the other.
 */
export function getTrackingPlaybackAttributes(playback: PlaybackState): PlaybackAttributes {
  const { videoItem } = playback;
  return {
    asset_id: videoItem?.id,
    content_provider: playback.contentProviderName,
    genre_of_video: videoItem?.genres,
    local_hour: new Date().getHours(),
    video_type: checkVideoTypeSwrve({ ...playback, isSeries: isSeriesItem(videoItem) }),
    section_title_played_from: '',
    screen_selected_from: '',
    triggered_from: '',
    url: playback.url ?? '',
    ...getPlaybackAttributesByEvent(playback),
    ...getNameOfVideoField(playback),
    ...getRouteAttributes(playback.swrveData),
  };
}
