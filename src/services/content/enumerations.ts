import { EditorialTypes } from 'src/config/types';

/** The kind of a content item. The back end sends exactly these texts. */
export const MetadataTypes = {
  GALLERY: 'gallery',
  MOVIE: 'movie',
  SERIES: 'series',
  EPISODE: 'episode',
  TV_NOW_NEXT: 'tv_now_next',
  TV_PROGRAM: 'tv_program',
  PROGRAM: 'program',
  MIXED: 'mixed',
  PERSON: 'person',
  ...EditorialTypes,
  TV_CHANNEL: 'tv_channel',
  OTHER: 'other',
  PORTRAIT: 'portrait',
} as const;
export type MetadataTypes = (typeof MetadataTypes)[keyof typeof MetadataTypes];

/** Where an item comes from: the on-demand catalogue or the programme guide. */
export const ItemTypes = { VOD: 'VOD', EPG: 'EPG' } as const;
export type ItemTypes = (typeof ItemTypes)[keyof typeof ItemTypes];

/** How an on-demand item is paid for: by the subscription, or rented and bought one by one. */
export const VodTypes = { SVOD: 'SVOD', TVOD: 'TVOD' } as const;
export type VodTypes = (typeof VodTypes)[keyof typeof VodTypes];

export const PlaybackTypes = { movie: 'movie', trailer: 'trailer', episode: 'episode' } as const;
export type PlaybackTypes = (typeof PlaybackTypes)[keyof typeof PlaybackTypes];

/** The kind of a playing asset, as tracking and timing report it. */
export const PlayingAssetType = {
  LIVE: 'live',
  CATCHUP: 'catchup',
  VOD: 'vod',
  SERIES: 'series',
  VIDEO: 'video',
  STARTOVER: 'startover',
  TVOD: 'tvod',
  TIMESHIFT: 'timeshift',
} as const;
export type PlayingAssetType = (typeof PlayingAssetType)[keyof typeof PlayingAssetType];

/** The kind of id that identifies a bookmark to be deleted. */
export const ItemBookmarkIdType = { ASSET: 'asset', SERIES: 'series', AIRING: 'airing' } as const;
export type ItemBookmarkIdType = (typeof ItemBookmarkIdType)[keyof typeof ItemBookmarkIdType];

/** Tile variants of the older configuration format. Nothing in the client uses them. */
export const Variants = { A1: 'a1', A2: 'a2', C1: 'c1' } as const;

/** Item actions of the older configuration format. Nothing in the client uses them. */
export const ActionItemType = {
  VIEW_ALL_CARD: 'VIEW_ALL_CARD',
  VIEW_ALL_LINK: 'VIEW_ALL_LINK',
  VIEW_ALL: 'VIEW_ALL',
  PAGE: 'PAGE',
  DEEPLINK: 'DEEPLINK',
  MODULE: 'MODULE',
  ASSET: 'ASSET',
  COLLECTION: 'COLLECTION',
  APPLICATION: 'APPLICATION',
  INTENT: 'INTENT',
  NO_ACTION: 'NO_ACTION',
} as const;

/** The keys of an item's pictures in its `images`. */
export const COVER = {
  POSTER: 'cover_2_3',
  LANDSCAPE: 'cover_16_9',
  GALLERY: 'gallery_16_9',
  PROGRAM: 'program',
  LANDSCAPE_4_3: 'cover_4_3',
} as const;
