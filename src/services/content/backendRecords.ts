/** The back end's records as they arrive. Any field may be missing; times are milliseconds since the epoch. */
import type { AvailabilityTime, CastOrCrewName, CatchupInstance, PlaybackUrl } from './types';

export interface BackendStream {
  url?: string;
  drmType?: string;
  streamType?: string;
  streamId?: string;
  contentProviderId?: string;
  sourceCrid?: string;
  availableFrom?: AvailabilityTime;
  availableTo?: AvailabilityTime;
}

export interface BackendItem {
  id?: string;
  airingId?: string;
  assetId?: string;
  itemType?: string;
  type?: string;
  vodType?: string;
  title?: string;
  seriesTitle?: string;
  episodeTitle?: string;
  seriesId?: string;
  seasonNumber?: number;
  seasonCount?: number;
  episodeNumber?: number;
  imageUrl?: string;
  imageUrlTemplate?: string;
  imageType?: string;
  backupImageSource?: string;
  longSynopsis?: string;
  shortSynopsis?: string;
  summary?: string;
  run_length?: number;
  duration?: number;
  releaseDate?: number | string;
  releaseYear?: number | string;
  release_year?: number | string;
  genres?: string[];
  countries?: string[];
  actors?: CastOrCrewName[];
  directors?: CastOrCrewName[];
  director?: string;
  parentalRating?: number | string;
  is_adult_content?: boolean;
  favoritable?: boolean;
  blackedOut?: boolean;
  lte?: boolean;
  startTimeMillis?: number;
  endTimeMillis?: number;
  startTimeDate?: string;
  endTimeDate?: string;
  stream?: BackendStream;
  catchupInstance?: CatchupInstance;
  catchup?: boolean;
  playback_urls?: PlaybackUrl[];
  contentProviderId?: string;
  sourceCrid?: string;
  measurementId?: string;
  deepLink?: { url?: string };
  channelId?: string;
  channel?: { images?: { logo?: string } };
}

export interface BackendChannel {
  id?: string;
  name?: string;
  position?: number;
  logoUrl?: string;
  streamUrl?: string;
  streamDrmType?: string;
  streamType?: string;
  streamId?: string;
  isCatchup?: boolean;
  isStartOver?: boolean;
  startOverWindowLength?: number;
  contentProviderId?: string;
  hasEpg?: boolean;
  daiChannelId?: string;
  daiSystem?: string;
  daiStream?: { url?: string; cuBaseUrl?: string };
  antiFFW?: boolean;
  measurementChannelId?: string;
  blackedOut?: boolean;
  psum?: boolean;
}

export interface BackendNowNext {
  channelId?: string;
  now?: BackendItem;
  next?: BackendItem;
  future?: BackendItem;
}

export interface BackendSeriesDetails extends BackendItem {
  seasons: { number?: number; episodes: BackendItem[] }[];
}

export interface BackendPerson {
  id?: string;
  role?: string;
  names?: { first?: string; last?: string };
  images?: { person?: string };
  biography?: { gender?: string; birth_date?: string; birth_place?: string };
}

export interface ListResponse<Item = BackendItem> {
  items: Item[];
  /** In place of `items` on the channel routes. */
  channels?: BackendChannel[];
  totalCount?: number;
  resultCount?: number;
  /** Now/next routes only. */
  nextUpdateTime?: number;
}
