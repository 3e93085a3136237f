/*
 * Creates the sets of shared constants that the records and the converters compare with `===`.
 * Every set is exported twice under one name, as a value and as a type, so one import serves both
 * `CcMenuType.SUB_MENU` and an annotation. The position in a list becomes the constant's `ordinal`
 * and its place in `values()`, so a new name in the middle shifts those after it.
 */
import { type ConstantOf, enumeration } from './enumeration';

/** The enumerations of the public model. The document has the same constants, but spells some of them differently. */

export const CcPageIntent = enumeration('quellar.model.CcPageIntent', [
  'BASIC',
  'HOME',
  'EPG',
  'WELCOME',
  'LOGIN',
  'SIGNUP',
  'LANDING',
  'SETTINGS',
  'RECORDINGS',
  'RECORDING_SERIES_DETAILS',
  'FAVORITES',
  'APPS',
  'SEARCH',
  'SEARCH_LANDING',
  'SEARCH_NO_RESULTS',
  'AUTO_COLLECTION',
  'TV_PLAYER',
  'VOD_PLAYER',
  'CONTENT_WORLD',
  'CHANNEL_DETAILS',
  'TV_SERIES_DETAILS',
  'TV_MOVIE_DETAILS',
  'VOD_SERIES_DETAILS',
  'VOD_MOVIE_DETAILS',
  'PROFILE_MANAGEMENT',
  'TVOS_TV_TOP_SHELF_CONTENT',
  'WATCH_NEXT',
  'FALLBACK',
  'SUBSCRIPTIONS',
  'UNKNOWN',
]);
/**
 * Derived from the list above through `values()`, so a name added there belongs to this type
 * without a second edit.
 */
export type CcPageIntent = ConstantOf<typeof CcPageIntent>;

export const CcModuleTemplate = enumeration('quellar.model.CcModuleTemplate', [
  'GALLERY',
  'LANDSCAPE_M',
  'LANDSCAPE_S',
  'PORTRAIT',
  'SQUARE_SQUARED',
  'SQUARE_ROUNDED',
  'BANNER_XXL',
  'BANNER_XL',
  'BANNER_L',
  'BANNER_M',
  'BANNER_S',
  'BUTTON',
  'UNKNOWN',
]);
export type CcModuleTemplate = ConstantOf<typeof CcModuleTemplate>;

/**
 * `EPG` and `UNKNOWN` also occur in `CcPageIntent`, but as other instances, so comparing constants
 * across the two sets gives false.
 */
export const CcModuleType = enumeration('quellar.model.CcModuleType', [
  'STRIPE',
  'COLLECTION',
  'EPG',
  'FILTER',
  'UNKNOWN',
]);
export type CcModuleType = ConstantOf<typeof CcModuleType>;

/**
 * Has no `UNKNOWN`: a module without a placement holds null instead, and `valueOf` throws for any
 * other text.
 */
export const CcViewAllCardPlacement = enumeration('quellar.model.CcViewAllCardPlacement', ['BEGINNING', 'END']);
export type CcViewAllCardPlacement = ConstantOf<typeof CcViewAllCardPlacement>;

export const CcItemType = enumeration('quellar.model.CcItemType', ['EDITORIAL', 'DYNAMIC', 'FILTER', 'UNKNOWN']);
export type CcItemType = ConstantOf<typeof CcItemType>;

export const CcItemActionType = enumeration('quellar.model.CcItemActionType', [
  'INTENT',
  'APP_LINK',
  'DEEPLINK',
  'PAGE_LINK',
  'PLAY_VIDEO',
  'PAGE_LINK_WITH_TEASER',
  'OPEN_POP_UP',
  'OPEN_TEXT_PAGE',
  'PLAY_AUDIO',
  'NO_ACTION',
  'PLAY_LIVE_STREAM',
]);
export type CcItemActionType = ConstantOf<typeof CcItemActionType>;

export const CcContentWorldType = enumeration('quellar.model.CcContentWorldType', [
  'SELECTABLE',
  'PRESELECTED',
  'REQUIRED',
]);
export type CcContentWorldType = ConstantOf<typeof CcContentWorldType>;

/**
 * `toCcConfig` converts the `SUB_MENU` menus first and hands them to the conversion of the others.
 * `MAIN` and `CUSTOMER_SERVICE` menus go into `CcConfig.menus` if they are shown.
 */
export const CcMenuType = enumeration('quellar.model.CcMenuType', ['MAIN', 'CUSTOMER_SERVICE', 'SUB_MENU']);
export type CcMenuType = ConstantOf<typeof CcMenuType>;

export const CcMenuItemType = enumeration('quellar.model.CcMenuItemType', ['PAGE', 'APPLICATION', 'UNKNOWN']);
export type CcMenuItemType = ConstantOf<typeof CcMenuItemType>;

export const CcAdType = enumeration('quellar.model.CcAdType', ['FORMAT', 'CONTENT']);
export type CcAdType = ConstantOf<typeof CcAdType>;
