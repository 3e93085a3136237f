/**
 * The parts that content items are made of. The parser of an item spreads several parts into one object. Each part
 * contains all of its fields, even undefined ones. So if two parts have the same field, the later part always decides
 * its value.
 */
import type { BackendItem, BackendStream } from './backendRecords';
import { ItemTypes, PlaybackTypes } from './enumerations';
import type { CatchupInstance, ContentMetadata, ItemImages, PlaybackUrl, VodMetadata } from './types';

export const isVod = (record: BackendItem) => record.itemType === ItemTypes.VOD;

const seconds = (ms: number | null | undefined) => (ms === undefined || ms === null ? undefined : ms / 1000);

export const airTimes = (record: BackendItem) => ({
  air_time_start: seconds(record.startTimeMillis),
  air_time_end: seconds(record.endTimeMillis),
});

/**
 * The start and end of an item's broadcast. The on-demand catalogue sends 0 for an item that was never broadcast. Here,
 * 0 becomes undefined.
 */
export const airTimesIfBroadcast = (record: BackendItem) => ({
  air_time_start: seconds(record.startTimeMillis || undefined),
  air_time_end: seconds(record.endTimeMillis || undefined),
});

export const streamToPlaybackUrl = (stream: BackendStream | undefined, type: PlaybackTypes): PlaybackUrl => ({
  type,
  format: stream?.drmType,
  url: stream?.url,
  stream_type: stream?.streamType,
  streamId: stream?.streamId,
  availableFrom: stream?.availableFrom,
  availableTo: stream?.availableTo,
});

export const streamToCatchupInstance = (stream: BackendStream | undefined): CatchupInstance => ({
  activateTs: stream?.availableFrom,
  contentProviderId: stream?.contentProviderId,
  deactivateTs: stream?.availableTo,
  drmType: stream?.drmType,
  streamId: stream?.streamId,
  streamType: stream?.streamType,
  url: stream?.url,
});

export const parseImages = ({ imageUrl, imageUrlTemplate }: BackendItem): ItemImages => ({
  cover_2_3: imageUrl,
  cover_4_3: imageUrl,
  cover_16_9: imageUrl,
  teaser: imageUrl,
  gallery_16_9: imageUrl,
  program: imageUrl,
  sizedImage: imageUrlTemplate,
});

/** Returns what programmes, episodes and series have in common. Films have other fields, which `parseVod` reads. */
export const parseCore = (record: BackendItem): ContentMetadata => ({
  id: record.airingId,
  title: record.title,
  type: record.type,
  images: parseImages(record),
  description: record.longSynopsis,
  run_length: record.run_length,
  release_year: record.releaseYear,
  genres: record.genres,
  summary: record.summary,
  short_summary: record.shortSynopsis,
  parental_rating: record.parentalRating,
  is_adult_content: record.is_adult_content,
  favoritable: record.favoritable,
  blackedOut: !!record.blackedOut,
});

/** Returns the programme's own catch-up instance. Fields that are missing in it are taken from the stream. */
function parseCatchupInstance({ catchupInstance: own, stream }: BackendItem): CatchupInstance {
  const fromStream = streamToCatchupInstance(stream);
  return {
    activateTs: own?.activateTs || fromStream.activateTs,
    contentProviderId: own?.contentProviderId || fromStream.contentProviderId,
    deactivateTs: own?.deactivateTs || fromStream.deactivateTs,
    drmType: own?.drmType || fromStream.drmType,
    streamId: own?.streamId || fromStream.streamId,
    streamType: own?.streamType || fromStream.streamType,
    url: own?.url || fromStream.url,
    sourceCrid: own?.sourceCrid,
  };
}

export const parseCustomCore = (record: BackendItem): ContentMetadata => ({
  id: record.id,
  playback_urls: record.playback_urls,
  channel_id: record.channelId,
  channel: { images: { logo: record.channel?.images?.logo } },
  backupImageSource: record.backupImageSource,
  ...airTimes(record),
  catchup: record.catchup,
  countries: record.countries,
  air_time_start_date_format: record.startTimeDate,
  air_time_end_date_format: record.endTimeDate,
  catchupInstance: parseCatchupInstance(record),
  directors: record.directors,
  actors: record.actors,
  measurementId: record.measurementId,
  blackedOut: !!record.blackedOut,
  isLTE: record.lte,
});

export const parseEpisode = (record: BackendItem): ContentMetadata => ({
  ...parseCore(record),
  id: record.airingId || record.assetId,
  series_id: record.seriesId,
  season_no: record.seasonNumber,
  episode_no: record.episodeNumber,
  episode_title: record.episodeTitle || record.title,
  release_year: record.releaseDate || record.releaseYear,
  item_type: record.itemType,
  vod_type: record.vodType,
  duration: record.duration,
  playback_urls: [streamToCatchupInstance(record.stream)],
  deepLink: { url: record.deepLink?.url },
  contentProviderId: record.contentProviderId,
  sourceCrid: record.sourceCrid,
  ...airTimes(record),
  actors: record.actors,
  director: record.director,
});

export const parseVod = (record: BackendItem, playbackType: PlaybackTypes = PlaybackTypes.movie): VodMetadata => ({
  id: record.assetId,
  contentProviderId: record.contentProviderId,
  duration: record.duration,
  title: record.seriesTitle || record.title,
  type: record.type,
  series_id: record.seriesId,
  image_type: record.imageType,
  episode_title: record.episodeTitle || record.title,
  episode_no: record.episodeNumber,
  item_type: record.itemType,
  vod_type: record.vodType,
  images: parseImages(record),
  release_year: record.releaseYear,
  genres: record.genres,
  directors: record.directors,
  actors: record.actors,
  parental_rating: record.parentalRating,
  season_no: record.seasonNumber || record.seasonCount,
  description: record.longSynopsis,
  ...airTimesIfBroadcast(record),
  playback_urls: [streamToPlaybackUrl(record.stream, playbackType)],
  favoritable: record.favoritable,
  deepLink: record.deepLink,
  blackedOut: !!record.blackedOut,
  isLTE: record.lte,
});
