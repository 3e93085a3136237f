/** Readers for the back end's records. After reading, any field may be missing, but none has a wrong type. */
import {
  flag,
  listOf,
  number,
  oneOf,
  pictureUrl,
  type Read,
  record,
  text,
  textOrNumber,
  time,
  timeAsSent,
  url,
  withDefault,
  withEmptyList,
} from 'src/services/records/readers';
import { PlaybackTypes } from './enumerations';

const person = record({ name: text });

const stream = record({
  url: url,
  drmType: text,
  streamType: text,
  streamId: text,
  contentProviderId: text,
  sourceCrid: text,
  availableFrom: timeAsSent,
  availableTo: timeAsSent,
});
export type BackendStream = Read<typeof stream>;

const itemFields = {
  id: text,
  airingId: text,
  assetId: text,
  itemType: text,
  type: text,
  vodType: text,
  title: text,
  seriesTitle: text,
  episodeTitle: text,
  seriesId: text,
  seasonNumber: number,
  seasonCount: number,
  episodeNumber: number,
  imageUrl: pictureUrl,
  imageUrlTemplate: pictureUrl,
  imageType: text,
  backupImageSource: pictureUrl,
  longSynopsis: text,
  shortSynopsis: text,
  summary: text,
  run_length: number,
  duration: number,
  releaseDate: textOrNumber,
  releaseYear: textOrNumber,
  release_year: textOrNumber,
  genres: listOf(text),
  countries: listOf(text),
  actors: listOf(person),
  directors: listOf(person),
  director: text,
  parentalRating: textOrNumber,
  is_adult_content: flag,
  favoritable: flag,
  blackedOut: flag,
  lte: flag,
  startTimeMillis: time,
  endTimeMillis: time,
  startTimeDate: textOrNumber,
  endTimeDate: textOrNumber,
  stream,
  catchupInstance: record({
    activateTs: timeAsSent,
    deactivateTs: timeAsSent,
    contentProviderId: text,
    drmType: text,
    streamId: text,
    streamType: text,
    url: url,
    sourceCrid: text,
  }),
  catchup: flag,
  playback_urls: listOf(
    record({
      type: oneOf(...Object.values(PlaybackTypes)),
      format: text,
      url: url,
      stream_type: text,
      streamId: text,
      availableFrom: timeAsSent,
      availableTo: timeAsSent,
    }),
  ),
  contentProviderId: text,
  sourceCrid: text,
  measurementId: text,
  deepLink: record({ url: url }),
  channelId: text,
  channel: record({ images: record({ logo: pictureUrl }) }),
};
const item = record(itemFields);
export type BackendItem = Read<typeof item>;

const channel = record({
  id: text,
  name: text,
  position: number,
  logoUrl: pictureUrl,
  streamUrl: url,
  streamDrmType: text,
  streamType: text,
  streamId: text,
  isCatchup: flag,
  isStartOver: flag,
  startOverWindowLength: number,
  contentProviderId: text,
  hasEpg: flag,
  daiChannelId: text,
  daiSystem: text,
  daiStream: record({ url: url, cuBaseUrl: url }),
  antiFFW: flag,
  measurementChannelId: text,
  blackedOut: flag,
  psum: flag,
});

export type BackendChannel = Read<typeof channel>;

const nowNext = record({ channelId: text, now: item, next: item, future: item });
export type BackendNowNext = Read<typeof nowNext>;

const cast = record({
  id: text,
  role: text,
  names: record({ first: text, last: text }),
  images: record({ person: pictureUrl }),
  biography: record({ gender: text, birth_date: text, birth_place: text }),
});
export type BackendPerson = Read<typeof cast>;

const counts = {
  totalCount: number,
  resultCount: number,
  /** When to load the list again. Only now/next lists have this field. */
  nextUpdateTime: time,
};

export interface ListResponse<Item = BackendItem> {
  items?: Item[];
  totalCount?: number;
  resultCount?: number;
  nextUpdateTime?: number;
}

export const readItems = withDefault(withEmptyList('items', record({ items: listOf(item), ...counts })), {});
export const readNowNext = withDefault(withEmptyList('items', record({ items: listOf(nowNext), ...counts })), {});
export const readChannelList = withEmptyList('channels', record({ channels: listOf(channel), ...counts }, 'channels'));
export const readChannels = withDefault<Partial<Read<typeof readChannelList>>>(readChannelList, {});
export const readNextEpisode = record({ item });

export const readSeriesDetails = record({
  ...itemFields,
  seasons: listOf(record({ number, episodes: withDefault(listOf(item), []) })),
});
export type BackendSeriesDetails = Read<typeof readSeriesDetails>;
