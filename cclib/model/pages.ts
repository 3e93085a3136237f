/*
 * Defines the immutable tree that a page consists of: the page holds its style and its modules,
 * and a module holds its items and possibly a collection page, which is a page again. Because
 * records aren't changed after they are built, inner ones come first; `toCcConfig` goes from
 * styles and items through the collection template to modules and then pages. Equality and hashing
 * walk down the same tree, so comparing two pages can touch every item below them.
 */
import type { CcImage } from './ccImage';
import type { CcModuleTemplate, CcModuleType, CcPageIntent, CcViewAllCardPlacement } from './enumerations';
import type { CcItem } from './items';
import { given, valueRecord } from './valueRecord';

/**
 * `new CcContentMarkers()` is a record with three nulls, which doesn't equal a style's missing
 * `contentMarkers`, which is null.
 */
interface ContentMarkersFields {
  backgroundColor?: string | null;
  fontColor?: string | null;
  borderColor?: string | null;
}

/** The colours of content markers. */
export class CcContentMarkers extends valueRecord<ContentMarkersFields>('CcContentMarkers', {
  backgroundColor: null,
  fontColor: null,
  borderColor: null,
}) {}

/**
 * All fields are optional, which `toPageStyles` relies on: it calls `new CcPageStyle()` if no
 * style of the document is the default.
 */
interface PageStyleFields {
  title?: string | null;
  backgroundColor?: string | null;
  backgroundImage?: CcImage | null;
  bodyColor?: string | null;
  blackColor?: string | null;
  contentMarkers?: CcContentMarkers | null;
  errorColor?: string | null;
  foregroundColor?: string | null;
  increasedTopMargin?: boolean;
  logo?: CcImage | null;
  primaryColor?: string | null;
  successColor?: string | null;
  warningColor?: string | null;
  whiteColor?: string | null;
  /**
   * The first style with true here becomes `CcConfig.defaultPageStyle`; further ones are ignored
   * for that. The substitute for a missing default style has false here, so don't use this flag to
   * recognise the configuration's default.
   */
  isDefault?: boolean;
}

export class CcPageStyle extends valueRecord<PageStyleFields>('CcPageStyle', {
  title: null,
  backgroundColor: null,
  backgroundImage: null,
  bodyColor: null,
  blackColor: null,
  contentMarkers: null,
  errorColor: null,
  foregroundColor: null,
  increasedTopMargin: false,
  logo: null,
  primaryColor: null,
  successColor: null,
  warningColor: null,
  whiteColor: null,
  isDefault: false,
}) {}

interface ModuleFields {
  id: string;
  template: CcModuleTemplate;
  type: CcModuleType;
  title?: string | null;
  items: readonly CcItem[];
  slug?: string | null;
  autoScroll?: number | null;
  epgPastVisibility?: number | null;
  epgFutureVisibility?: number | null;
  epgPrimeTime?: number | null;
  /**
   * The page that shows the module's whole collection. Its last module is a copy of this module with the type
   * COLLECTION.
   */
  collectionPage?: CcPageConfig | null;
  /**
   * The flags without `?` have no default, so code that builds a module must decide each of them;
   * leaving one out is a type error.
   */
  includeProviderLogoCard: boolean;
  pinnable: boolean;
  /** Invisible modules are missing from their pages, but not from `CcConfig.modules`. */
  invisible: boolean;
  hideContentMarker: boolean;
  viewAllCardPlacement?: CcViewAllCardPlacement | null;
  contentWorld: boolean;
  topTen: boolean;
  preview: boolean;
  alterateBehaviour?: boolean | null;
  alterateBehaviourLabel?: string | null;
}

/** One row or block of a page. */
export class CcModule extends valueRecord<ModuleFields>('CcModule', {
  id: given,
  template: given,
  type: given,
  title: null,
  items: given,
  slug: null,
  autoScroll: null,
  epgPastVisibility: null,
  epgFutureVisibility: null,
  epgPrimeTime: null,
  collectionPage: null,
  includeProviderLogoCard: given,
  pinnable: given,
  invisible: given,
  hideContentMarker: given,
  viewAllCardPlacement: null,
  contentWorld: given,
  topTen: given,
  preview: given,
  alterateBehaviour: null,
  alterateBehaviourLabel: null,
}) {}

interface PageConfigFields {
  id: string;
  title?: string | null;
  intent: CcPageIntent;
  /**
   * The order matters: `getModule` returns the first match, and pages with the same modules in
   * another order aren't equal.
   */
  modules: readonly CcModule[];
  pageStyle: CcPageStyle;
  description?: string | null;
  slug?: string | null;
  canonical?: string | null;
  /** Null if the page uses the value of its page style. */
  increasedTopMargin?: boolean | null;
  backgroundImage?: CcImage | null;
  /**
   * Stays an id, unlike `pageStyle`, which holds the record itself.
   */
  fallbackPageId?: string | null;
}

/**
 * `copy` builds its result through `this.constructor`, so a copied page still has `getModule`.
 */
export class CcPageConfig extends valueRecord<PageConfigFields>('CcPageConfig', {
  id: given,
  title: null,
  intent: given,
  modules: given,
  pageStyle: given,
  description: null,
  slug: null,
  canonical: null,
  increasedTopMargin: null,
  backgroundImage: null,
  fallbackPageId: null,
}) {
  /** Returns the first module with this slug that has a collection page. */
  getModule(slug: string): CcModule | null {
    // Slugs may repeat. If two modules have the slug `news` and just the second has a collection
    // page, the second is returned. An absent collection page is stored as null, so the test
    // against null is enough. `find` gives undefined without a match, which is turned into null.
    return this.modules.find((module) => module.collectionPage !== null && module.slug === slug) ?? null;
  }
}
