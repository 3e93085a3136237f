import { required } from 'src/services/records/required';
import type { BackendItem, BackendSeriesDetails } from './backendRecords';
import { MetadataTypes, PlaybackTypes } from './enumerations';
import {
  airTimes,
  isVod,
  parseCore,
  parseCustomCore,
  parseEpisode,
  parseImages,
  parseVod,
  streamToCatchupInstance,
} from './itemBlocks';
import type { ContentMetadata, SeriesDetails } from './types';

const parseDetails =
  (parseItem: (episode: BackendItem) => ContentMetadata) =>
  (response: BackendSeriesDetails): SeriesDetails => ({
    ...parseCore(response),
    ...parseCustomCore(response),
    seasons: required(response.seasons, 'list of seasons').map(({ number, episodes }) => ({
      seasonNumber: number,
      episodes: episodes.map((episode) => ({
        ...parseCore(episode),
        ...parseCustomCore(episode),
        ...parseItem(episode),
        type: MetadataTypes.EPISODE,
      })),
    })),
  });

/** Parses the details of a series that were requested through one of its episodes. */
export const parseEpisodes = parseDetails((episode) =>
  isVod(episode) ? parseVod(episode, PlaybackTypes.episode) : parseEpisode(episode),
);

/** Parses the details of a series that were requested for the series itself. */
export const parseSeries = parseDetails((episode) => ({ ...parseEpisode(episode), images: parseImages(episode) }));

export function parseNextEpisode(record: BackendItem | null | undefined): ContentMetadata {
  if (!record) return {};
  const instance = streamToCatchupInstance(record.stream);
  return {
    ...parseCore(record),
    id: record.assetId || record.airingId,
    type: MetadataTypes.EPISODE,
    item_type: record.itemType,
    vod_type: record.vodType,
    channel_id: record.channelId,
    image_type: record.imageType,
    duration: record.duration,
    season_no: record.seasonNumber,
    episode_no: record.episodeNumber,
    episode_title: record.episodeTitle || record.title,
    ...airTimes(record),
    countries: record.countries,
    air_time_start_date_format: record.startTimeMillis,
    air_time_end_date_format: record.endTimeMillis,
    ...(isVod(record) && { playback_urls: [instance] }),
    catchupInstance: { ...instance, sourceCrid: record.stream?.sourceCrid },
    directors: record.directors,
    actors: record.actors,
    catchup: record.catchup,
  };
}
