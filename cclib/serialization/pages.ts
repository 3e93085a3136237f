/*
 * Decodes pages, modules and page styles, which are separate maps of the config linked by ids: a
 * page lists module ids and names a page style, and a module lists item ids. Decoding doesn't
 * check that such an id exists, so code that follows one must expect a failed lookup.
 */
import { CcModuleTemplate, CcModuleType, CcPageIntent, CcViewAllCardPlacement } from 'cclib/model/enumerations';
import { backgroundImage, logo } from './images';
import { type Decoded, flag, listOf, number, oneOf, orNull, otherwise, record, text } from './recordDecoder';

/**
 * Constants that the table leaves out are matched by their own `name`. A listed constant is
 * matched by its document text alone, so 'FAVORITES' is unknown here and becomes UNKNOWN in
 * lenient mode.
 */
const pageIntent = oneOf(CcPageIntent, { FAVORITES: 'FAVOURITES' });

/**
 * The names on the left must be constants of the enumeration; the texts on the right are what the
 * document contains. '2x3' gives PORTRAIT, while a new text such as 'hologram' gives UNKNOWN in
 * lenient mode, and the module stays in the map.
 */
const moduleTemplate = oneOf(CcModuleTemplate, {
  GALLERY: 'gallery',
  LANDSCAPE_M: '16x9_m',
  LANDSCAPE_S: '16x9_s',
  PORTRAIT: '2x3',
  SQUARE_SQUARED: '1x1_squared',
  SQUARE_ROUNDED: '1x1_rounded',
  BANNER_XXL: 'banner_xxl',
  BANNER_XL: 'banner_xl',
  BANNER_L: 'banner_l',
  BANNER_M: 'banner_m',
  BANNER_S: 'banner_s',
  BUTTON: 'button',
});

const moduleType = oneOf(CcModuleType, { STRIPE: 'stripe', COLLECTION: 'collection', EPG: 'epg', FILTER: 'filter' });

const viewAllCardPlacement = oneOf(CcViewAllCardPlacement, { BEGINNING: 'beginning', END: 'end' });

export const pageConfig = record('quellar.model.internal.PageConfig', {
  title: orNull(text),
  intent: otherwise(pageIntent, CcPageIntent.UNKNOWN),
  /** Ids of modules, in display order. */
  modules: otherwise(listOf(text), []),
  /** The id of a page style. */
  pageStyle: orNull(text),
  slug: orNull(text),
  canonical: orNull(text),
  increasedTopMargin: orNull(flag),
  backgroundImage: orNull(backgroundImage),
  description: orNull(text),
  fallbackPageId: orNull(text),
  /**
   * The id of a single display condition, in spite of the plural. Modules, items, menus and ad settings have a field
   * with the same name and meaning.
   */
  displayConditions: orNull(text),
});
export type PageConfig = Decoded<typeof pageConfig>;

/**
 * For a flag with `otherwise`, null becomes false in lenient mode and throws in strict mode.
 * `alterateBehaviour` differs: a missing key gives false, but null stays null.
 */
export const module = record('quellar.model.internal.Module', {
  template: otherwise(moduleTemplate, CcModuleTemplate.UNKNOWN),
  type: otherwise(moduleType, CcModuleType.UNKNOWN),
  title: orNull(text),
  /** Ids of items, in display order. */
  items: otherwise(listOf(text), []),
  slug: orNull(text),
  autoCollection: otherwise(flag, false),
  autoScroll: orNull(number),
  epgPastVisibility: orNull(number),
  epgFutureVisibility: orNull(number),
  epgPrimeTime: orNull(number),
  includeProviderLogoCard: otherwise(flag, false),
  pinnable: otherwise(flag, false),
  invisible: otherwise(flag, false),
  hideContentMarker: otherwise(flag, false),
  displayConditions: orNull(text),
  viewAllCardPlacement: orNull(viewAllCardPlacement),
  contentWorld: otherwise(flag, false),
  topTen: otherwise(flag, false),
  preview: otherwise(flag, false),
  /** The service really spells these two keys this way. */
  alterateBehaviour: orNull(flag, false),
  alterateBehaviourLabel: orNull(text),
});
export type Module = Decoded<typeof module>;

const contentMarkerColors = record('quellar.model.internal.ContentMarkers', {
  backgroundColor: orNull(text),
  fontColor: orNull(text),
  borderColor: orNull(text),
});

/**
 * `increasedTopMargin` defaults to false here but to null in `pageConfig`, so a page that doesn't
 * state it can be told from one that states false.
 */
export const pageStyle = record('quellar.model.internal.PageStyle', {
  title: orNull(text),
  backgroundColor: orNull(text),
  backgroundImage: orNull(backgroundImage),
  bodyColor: orNull(text),
  blackColor: orNull(text),
  contentMarker: orNull(contentMarkerColors),
  errorColor: orNull(text),
  foregroundColor: orNull(text),
  increasedTopMargin: otherwise(flag, false),
  isDefault: otherwise(flag, false),
  logo: orNull(logo),
  primaryColor: orNull(text),
  successColor: orNull(text),
  warningColor: orNull(text),
  whiteColor: orNull(text),
});
export type PageStyle = Decoded<typeof pageStyle>;
