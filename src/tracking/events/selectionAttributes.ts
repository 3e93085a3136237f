import { isLiveContent } from 'src/services/content/airTimes';
import { MetadataTypes, PlayingAssetType } from 'src/services/content/enumerations';
import { isEpisode, isSeries } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import type { SelectionAttributes } from './eventAttributes';

const isOfSeries = (item: ContentMetadata) => isEpisode(item) || isSeries(item);
const isSingle = ({ type }: ContentMetadata) => type === MetadataTypes.MOVIE || type === MetadataTypes.OTHER;
const isOnChannelNow = (item: ContentMetadata) => !!item.channel_id && isLiveContent(item);

/** Returns the kind of a selected item, or an empty text if the item isn't a video. */
export function getVideoType(item: ContentMetadata): PlayingAssetType | '' {
  if (isOnChannelNow(item)) return PlayingAssetType.LIVE;
  if (isOfSeries(item)) return PlayingAssetType.SERIES;
  if (!isSingle(item)) return '';
  return item.catchup && item.air_time_end ? PlayingAssetType.CATCHUP : PlayingAssetType.VIDEO;
}

export function getVideoName(item: ContentMetadata, liveChannel?: ChannelMetadata): string {
  if (liveChannel && isOnChannelNow(item)) return liveChannel.title ?? '';
  if (isOfSeries(item)) return `${item.episode_title ?? ''} ${getSeasonEpisodeCombo(item)}`;
  return isSingle(item) ? (item.title ?? '') : '';
}

/** Returns a text such as "S01/E05", or an empty text if the season or the episode has no number. */
export function getSeasonEpisodeCombo({ season_no, episode_no }: ContentMetadata): string {
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  if (season_no === undefined || episode_no === undefined) return '';
  return `S${twoDigits(season_no)}/E${twoDigits(episode_no)}`;
}

interface SelectedFrom {
  moduleTitle?: string;
  pageTitle?: string;
  contentProvider?: string;
  liveChannel?: ChannelMetadata;
}

/** Returns the attributes of the event "Video Selected" for the item of a detail page. */
export function selectionAttributes(
  item: ContentMetadata,
  { moduleTitle, pageTitle, contentProvider, liveChannel }: SelectedFrom,
): SelectionAttributes {
  const { air_time_start: start, air_time_end: end } = item;
  const airedMinutes = start && end ? (end - start) / 60 : '0';
  return {
    asset_id: item.id || item.series_id,
    content_provider: contentProvider,
    genre_of_video: item.genres,
    'length_of_video_(min)': item.duration || airedMinutes,
    name_of_video: getVideoName(item, liveChannel),
    section_selected_from: moduleTitle ?? '',
    screen_selected_from: pageTitle ?? '',
    series_name: item.episode_title ? item.title : '',
    video_type: getVideoType(item),
  };
}
