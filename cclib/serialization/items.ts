/*
 * Decodes the entries of the config's `items` map, including the action nested in an item. The
 * `oneOf` tables translate the document's spellings into enumeration constants, and the two
 * records combine them with plain kinds. In lenient mode, an unknown spelling counts as a missing
 * key, so the default beside the key applies, for example NO_ACTION for an action.
 */
import { CcContentWorldType, CcItemActionType, CcItemType } from 'cclib/model/enumerations';
import { appLinkKeys } from './appLinkKeys';
import { backgroundImage } from './images';
import { type Decoded, flag, listOf, oneOf, orNull, otherwise, record, text, wholeNumber } from './recordDecoder';

const itemType = oneOf(CcItemType, { EDITORIAL: 'editorial', DYNAMIC: 'dynamic', FILTER: 'filter' });

const itemActionType = oneOf(CcItemActionType, {
  APP_LINK: 'APPLINK',
  PAGE_LINK: 'PAGELINK',
  PLAY_VIDEO: 'PLAYVIDEO',
  PAGE_LINK_WITH_TEASER: 'PAGELINK_WITH_TEASER',
});

/**
 * `item` gives this kind no default constant, so in lenient mode an unknown text becomes null.
 */
const contentWorldType = oneOf(CcContentWorldType, {
  SELECTABLE: 'selectable',
  PRESELECTED: 'preselected',
  REQUIRED: 'required',
});

const itemAction = record('quellar.model.internal.ItemAction', {
  actionType: otherwise(itemActionType, CcItemActionType.NO_ACTION),
  actionName: orNull(text),
  pageId: orNull(text),
  moduleId: orNull(text),
  url: orNull(text),
  dashEncodedUrl: orNull(text),
  hlsEncodedUrl: orNull(text),
  ...appLinkKeys,
  action: orNull(text),
  uri: orNull(text),
  package: orNull(text),
  appTitle: orNull(text),
  title: orNull(text),
  subtitle: orNull(text),
  description: orNull(text),
  backgroundImage: orNull(text),
});
export type ItemAction = Decoded<typeof itemAction>;

/**
 * `backgroundImage` is an object here, with a text per device class, but a plain text in
 * `itemAction`. The wrong form throws in both modes.
 */
export const item = record('quellar.model.internal.Item', {
  type: otherwise(itemType, CcItemType.UNKNOWN),
  title: orNull(text),
  subtitle: orNull(text),
  maxNumberOfElements: orNull(wholeNumber),
  /** The id of a data source. */
  dynamicSource: orNull(text),
  heroBackgroundColor: orNull(text),
  backgroundColor: orNull(text),
  backgroundImage: orNull(backgroundImage),
  heroBackgroundImage: orNull(backgroundImage),
  description: orNull(text),
  logo: orNull(text),
  action: orNull(itemAction),
  alterateBehaviour: orNull(flag, false),
  alterateBehaviourLabel: orNull(text),
  displayConditions: orNull(text),
  singleAsset: orNull(text),
  contentWorldType: orNull(contentWorldType),
  videoForAutoplay: orNull(text),
  videoAutoplay: orNull(flag),
  filterTitle: orNull(text),
  filterType: orNull(text),
  filterKey: orNull(text),
  filterValues: orNull(listOf(text)),
  screenReaderDescription: orNull(text),
});
export type Item = Decoded<typeof item>;
