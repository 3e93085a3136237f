import type { EditorialItem } from 'src/config/types';
import { flag, listOf, number, type Read, record, text, timeOrDate, withEmptyList } from 'src/services/records/readers';
import type { PlaybackTypes } from './enumerations';

/** Milliseconds since the epoch. The back end sends them as a number or as a numeric text. */
export type AvailabilityTime = number | string;

/** The same picture under several names. The request's `imageContext` decides how the back end crops it. */
export interface ItemImages {
  cover_2_3?: string;
  cover_4_3?: string;
  cover_16_9?: string;
  teaser?: string;
  gallery_16_9?: string;
  program?: string;
  /** An address with the placeholders {width} and {height}, which a tile replaces with its own size. */
  sizedImage?: string;
  /** The only picture that channels have. */
  logo?: string;
}

/** The stream of an on-demand, gallery or channel item. */
export interface PlaybackUrl {
  type?: PlaybackTypes;
  /** The DRM type. */
  format?: string;
  url?: string;
  stream_type?: string;
  streamId?: string;
  availableFrom?: AvailabilityTime;
  availableTo?: AvailabilityTime;
}

/** The playable instance of a broadcast programme, for catch-up and start-over. */
export interface CatchupInstance {
  activateTs?: AvailabilityTime;
  deactivateTs?: AvailabilityTime;
  contentProviderId?: string;
  drmType?: string;
  streamId?: string;
  streamType?: string;
  url?: string;
  sourceCrid?: string;
}

export interface CastOrCrewName {
  name?: string;
}

/**
 * A content item of any kind. All fields are optional because each kind fills its own set: tell the kinds apart with
 * the type guards. Air times are seconds since the epoch, with fractions.
 */
export interface ContentMetadata {
  id?: string;
  /** A `MetadataTypes` value, or whatever other text the back end sent. */
  type?: string;
  item_type?: string;
  vod_type?: string;
  program_type?: string;
  title?: string;
  episode_title?: string;
  series_title?: string;
  series_id?: string;
  season_no?: number;
  episode_no?: number;
  description?: string;
  summary?: string;
  short_summary?: string;
  images?: ItemImages;
  image_type?: string;
  backupImageSource?: string;
  genres?: string[];
  countries?: string[];
  actors?: CastOrCrewName[];
  directors?: CastOrCrewName[];
  director?: string;
  release_year?: number | string;
  /** Seconds. */
  run_length?: number;
  /** Minutes. */
  duration?: number;
  parental_rating?: number | string;
  is_adult_content?: boolean;
  favoritable?: boolean;
  blackedOut?: boolean;
  isLTE?: boolean;
  air_time_start?: number;
  air_time_end?: number;
  air_time_start_date_format?: number | string;
  air_time_end_date_format?: number | string;
  /** Programmes and broadcast episodes have a single entry, with the fields of `CatchupInstance`. */
  playback_urls?: (PlaybackUrl & CatchupInstance)[];
  catchupInstance?: CatchupInstance;
  catchup?: boolean;
  contentProviderId?: string;
  sourceCrid?: string;
  measurementId?: string;
  deepLink?: { url?: string };
  channel_id?: string;
  channel?: { images?: { logo?: string } };

  /** Only channels have these fields. */
  channel_no?: number;
  position?: number;
  startOver?: boolean;
  hasEpg?: boolean;
  streamId?: string;
  startOverWindowLength?: number;
  daiChannelId?: string;
  daiSystem?: string;
  daiStream?: { url?: string; cuBaseUrl?: string };
  antiFFW?: boolean;
  psum?: boolean;

  /** Only entries of now/next lists have these fields. */
  now?: ContentMetadata;
  next?: ContentMetadata;
  future?: ContentMetadata;

  /** Only series details have this field. */
  seasons?: SeriesSeason[];

  /** Set on an item that already plays on a cast receiver, so that the player does not send it there again. */
  ignoreCast?: boolean;
}

export type CoreContentMetadata = ContentMetadata;
export type VodMetadata = ContentMetadata;
export type ProgramMetadata = ContentMetadata;
export type ChannelMetadata = ContentMetadata;

export interface NowNextData extends ContentMetadata {
  now: ContentMetadata;
  next: ContentMetadata;
  future: ContentMetadata;
}

export interface SeriesSeason {
  seasonNumber?: number;
  episodes: ContentMetadata[];
}

export interface SeriesDetails extends ContentMetadata {
  seasons: SeriesSeason[];
}

export interface PersonMetadata {
  id?: string;
  type: 'person';
  role?: string;
  first_name?: string;
  last_name?: string;
  image?: string;
  gender?: string;
  birth_date?: string;
  birth_place?: string;
}

/** What a row or a grid can contain. */
export type ShownItem = ContentMetadata | EditorialItem | PersonMetadata;

/** The result of every list request: rows, collections, galleries and the guide. */
export interface StripeData<Item = ContentMetadata> {
  size?: number;
  total_items?: number;
  items: Item[];
  /** Seconds since the epoch; now/next lists only. */
  nextUpdate?: number;
}

/** A bookmark: how far the viewer has watched a title. One of the four identifiers is present. */
const bookmarkFields = {
  assetId: text,
  airingId: text,
  programCrid: text,
  series_id: text,
  /** Seconds. */
  currentPosition: number,
  finished: flag,
  /** Some services send a date. */
  lastWatchedTime: timeOrDate,
};
const readBookmark = record(bookmarkFields);
export type Bookmark = Read<typeof readBookmark>;
export const readBookmarks = withEmptyList('items', record({ items: listOf(readBookmark) }, 'items'));

const readUnsaved = record(
  { currentPosition: number, assetId: text, airingId: text, sessionId: text, deviceId: text },
  'currentPosition',
  'sessionId',
  'deviceId',
);
/** A bookmark to save. `sessionId` must be new for each request. */
export type BookmarkToSave = Read<typeof readUnsaved>;

const readStoredBookmark = record({
  ...bookmarkFields,
  /** The request that still has to be sent to the back end. */
  unsaved: readUnsaved,
  /** The ids of all episodes of the same series, if an unsaved bookmark is that of an episode. */
  episodes: listOf(text),
  /** Whether the back end already had a bookmark in this film or series when the unsaved one was made. */
  wasListed: flag,
});
/** A bookmark as it is stored on the device. */
export type StoredBookmark = Read<typeof readStoredBookmark>;
export const readStoredBookmarks = listOf(readStoredBookmark);
