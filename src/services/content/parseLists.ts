/**
 * Converts responses that contain a list into content items. If a response describes an error instead, most parsers
 * throw, and the request fails.
 */
import { required } from 'src/services/records/required';
import type { BackendChannel, BackendItem, BackendNowNext, BackendPerson, ListResponse } from './backendRecords';
import { MetadataTypes, PlaybackTypes } from './enumerations';
import {
  airTimesIfBroadcast,
  isVod,
  parseCustomCore,
  parseEpisode,
  parseImages,
  parseVod,
  streamToPlaybackUrl,
} from './itemBlocks';
import type { ChannelMetadata, ContentMetadata, NowNextData, PersonMetadata, ProgramMetadata } from './types';

const parseProgramMetadata = (record: BackendItem): ProgramMetadata => ({
  ...parseEpisode(record),
  program_type: record.type,
});

export const parseProgram = (record: BackendItem | null | undefined): ProgramMetadata => ({
  ...(record && { ...parseCustomCore(record), ...parseProgramMetadata(record) }),
  blackedOut: !!record?.blackedOut,
});

export const parsePrograms = (response: ListResponse): ContentMetadata[] =>
  (response.items ?? []).map((record) => (isVod(record) ? parseVod(record) : parseProgram(record)));

export const parseNowNext = (response: ListResponse<BackendNowNext>): NowNextData[] =>
  required(response.items, 'list of running programmes').map((entry) => ({
    type: MetadataTypes.TV_NOW_NEXT,
    channel_id: entry.channelId,
    now: parseProgram(entry.now),
    next: parseProgram(entry.next),
    future: parseProgram(entry.future),
  }));

export const parseChannel = (channels: BackendChannel[] | undefined): ChannelMetadata[] =>
  required(channels, 'list of channels').map((channel) => ({
    id: channel.id,
    type: MetadataTypes.TV_CHANNEL,
    title: channel.name,
    channel_no: channel.position,
    images: { logo: channel.logoUrl },
    playback_urls: [
      {
        type: PlaybackTypes.movie,
        format: channel.streamDrmType,
        url: channel.streamUrl,
        stream_type: channel.streamType,
      },
    ],
    catchup: channel.isCatchup,
    startOver: channel.isStartOver,
    contentProviderId: channel.contentProviderId,
    hasEpg: channel.hasEpg,
    streamId: channel.streamId,
    startOverWindowLength: channel.startOverWindowLength,
    daiChannelId: channel.daiChannelId,
    antiFFW: channel.antiFFW,
    daiSystem: channel.daiSystem,
    daiStream: channel.daiStream,
    measurementId: channel.measurementChannelId,
    blackedOut: !!channel.blackedOut,
    psum: channel.psum,
    position: channel.position,
  }));

const parseBroadcastGalleryItem = (record: BackendItem): ContentMetadata => ({
  ...parseCustomCore(record),
  channel_id: record.channelId,
  id: record.airingId || record.assetId,
  type: record.type,
  item_type: record.itemType,
  title: record.title,
  genres: record.genres,
  release_year: record.release_year,
  run_length: record.run_length,
  playback_urls: [streamToPlaybackUrl(record.stream, PlaybackTypes.movie)],
  parental_rating: record.parentalRating,
  images: parseImages(record),
  episode_no: record.episodeNumber,
  season_no: record.seasonNumber,
  episode_title: record.episodeTitle || record.title,
  series_id: record.seriesId,
  ...airTimesIfBroadcast(record),
  contentProviderId: record.contentProviderId,
  isLTE: record.lte,
  program_type: record.type,
});

export const parseGallery = (response: ListResponse): ContentMetadata[] =>
  required(response.items, 'list of items').map((record) =>
    isVod(record) ? parseVod(record) : parseBroadcastGalleryItem(record),
  );

export const parsePerson = (response: ListResponse<BackendPerson>): PersonMetadata[] =>
  required(response.items, 'list of people').map((person) => ({
    id: person.id,
    type: MetadataTypes.PERSON,
    role: person.role,
    first_name: person.names?.first,
    last_name: person.names?.last,
    image: person.images?.person,
    gender: person.biography?.gender,
    birth_date: person.biography?.birth_date,
    birth_place: person.biography?.birth_place,
  }));
