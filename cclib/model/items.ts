/*
 * Defines the immutable records behind one entry of a module: what it displays, the request that
 * fills it and the action that follows a selection. An item holds its dynamic source and its
 * action as records, not as ids, so these are built before the item. For the value records, an
 * interface types the constructor's argument and a table supplies the defaults; the type checker
 * demands that both have the same fields. Equality, hashing and copying come from `valueRecord`,
 * except for app links, which are a plain class.
 */
import type { CcImage } from './ccImage';
import { type CcContentWorldType, type CcItemActionType, CcItemType } from './enumerations';
import { given, valueRecord } from './valueRecord';

/**
 * Types the keys that the constructor accepts. A new name also needs a field and an assignment in
 * `AppLink`; the type checker doesn't report it if they are left out.
 */
type AppLinkField =
  | 'iOSDeepLink'
  | 'androidPackageName'
  | 'webSmartTVPackageId'
  | 'webURL'
  | 'lgAppPackageName'
  | 'samsungAppPackageName'
  | 'lgLaunchParamsMethod'
  | 'tizenStore';

/**
 * The ids of another app in the app stores and on television platforms. Unlike other records, two app links with the
 * same ids are not equal, unless they are the same object.
 */
export class AppLink {
  /**
   * The class has neither `equals` nor `hashCode`, so `valuesEqual` and `hashOf` fall back to
   * identity. Two `CcItemAction` records with separately built links therefore differ, even if all
   * texts match, while a `copy` that keeps the link stays equal.
   */
  readonly iOSDeepLink: string | null;
  readonly androidPackageName: string | null;
  readonly webSmartTVPackageId: string | null;
  readonly webURL: string | null;
  readonly lgAppPackageName: string | null;
  readonly samsungAppPackageName: string | null;
  readonly lgLaunchParamsMethod: string | null;
  readonly tizenStore: string | null;

  /**
   * Every field may be left out, but the argument itself may not: `new AppLink({})` gives a link
   * whose fields are all null.
   */
  constructor(fields: Readonly<Partial<Record<AppLinkField, string | null>>>) {
    // `??` replaces just undefined and null, so an empty text is kept as it is. With `||` it would
    // become null.
    this.iOSDeepLink = fields.iOSDeepLink ?? null;
    this.androidPackageName = fields.androidPackageName ?? null;
    this.webSmartTVPackageId = fields.webSmartTVPackageId ?? null;
    this.webURL = fields.webURL ?? null;
    this.lgAppPackageName = fields.lgAppPackageName ?? null;
    this.samsungAppPackageName = fields.samsungAppPackageName ?? null;
    this.lgLaunchParamsMethod = fields.lgLaunchParamsMethod ?? null;
    this.tizenStore = fields.tizenStore ?? null;
  }
}

interface SourceParametersFields {
  key: string;
  value: string;
}

/**
 * `given` is enforced by the type checker alone. At run time a missing key or value would be
 * stored as null, without an error.
 */
export class CcSourceParameters extends valueRecord<SourceParametersFields>('CcSourceParameters', {
  key: given,
  value: given,
}) {}

interface DynamicSourceFields {
  service: string;
  method: string;
  subService?: string | null;
  /**
   * Null and an empty list are different values here: a source with null doesn't equal one with
   * `[]`, and the two hash to 0 and 1. The order counts as well, so the same parameters in another
   * order make the sources unequal.
   */
  pathParameters?: readonly CcSourceParameters[] | null;
  bodyParameters?: readonly CcSourceParameters[] | null;
  queryParameters?: readonly CcSourceParameters[] | null;
  baseUrl?: string | null;
  sort?: string | null;
  /**
   * Has three states, since null (not specified) stays distinct from false.
   */
  collapse?: boolean | null;
  assetType?: string | null;
  moduleType?: string | null;
  channelId?: string | null;
}

/** The back-end request that fills a dynamic item. */
export class CcDynamicSource extends valueRecord<DynamicSourceFields>('CcDynamicSource', {
  service: given,
  method: given,
  subService: null,
  pathParameters: null,
  bodyParameters: null,
  queryParameters: null,
  baseUrl: null,
  sort: null,
  collapse: null,
  assetType: null,
  moduleType: null,
  channelId: null,
}) {}

interface ItemActionFields {
  /**
   * Stays null if it is left out. It doesn't become `NO_ACTION`, so code that handles actions has
   * to deal with both.
   */
  actionType?: CcItemActionType | null;
  packageName?: string | null;
  url?: string | null;
  dashEncodedUrl?: string | null;
  hlsEncodedUrl?: string | null;
  /** A page's id. That page may be missing from the configuration. */
  pageId?: string | null;
  /** An id, to be looked up among the modules of the configuration. */
  moduleId?: string | null;
  actionName?: string | null;
  appLink?: AppLink | null;
  action?: string | null;
  appTitle?: string | null;
  uri?: string | null;
  title?: string | null;
  subtitle?: string | null;
  description?: string | null;
  backgroundImage?: string | null;
}

/** What happens when the user selects an item. */
export class CcItemAction extends valueRecord<ItemActionFields>('CcItemAction', {
  actionType: null,
  packageName: null,
  url: null,
  dashEncodedUrl: null,
  hlsEncodedUrl: null,
  pageId: null,
  moduleId: null,
  actionName: null,
  appLink: null,
  action: null,
  appTitle: null,
  uri: null,
  title: null,
  subtitle: null,
  description: null,
  backgroundImage: null,
}) {}

interface ItemFields {
  id: string;
  /**
   * Has a default instead of allowing null, so an item that is built without a type is `UNKNOWN`.
   */
  type?: CcItemType;
  title?: string | null;
  subtitle?: string | null;
  maxNumberOfElements?: number | null;
  /**
   * `toCcConfig` converts the dynamic sources before the items, because `toCcItem` receives the
   * converted map.
   */
  dynamicSource?: CcDynamicSource | null;
  heroBackgroundColor?: string | null;
  backgroundColor?: string | null;
  backgroundImage?: CcImage | null;
  heroBackgroundImage?: CcImage | null;
  description?: string | null;
  logo?: string | null;
  action?: CcItemAction | null;
  singleAsset?: string | null;
  contentWorldType?: CcContentWorldType | null;
  videoForAutoplay?: string | null;
  videoAutoplay?: boolean | null;
  alterateBehaviour?: boolean | null;
  alterateBehaviourLabel?: string | null;
  filterTitle?: string | null;
  filterType?: string | null;
  filterKey?: string | null;
  /**
   * Compared entry by entry in order when two items are tested for equality.
   */
  filterValues?: readonly string[] | null;
  screenReaderDescription?: string | null;
}

/** One entry of a module. */
export class CcItem extends valueRecord<ItemFields>('CcItem', {
  id: given,
  type: CcItemType.UNKNOWN,
  title: null,
  subtitle: null,
  maxNumberOfElements: null,
  dynamicSource: null,
  heroBackgroundColor: null,
  backgroundColor: null,
  backgroundImage: null,
  heroBackgroundImage: null,
  description: null,
  logo: null,
  action: null,
  singleAsset: null,
  contentWorldType: null,
  videoForAutoplay: null,
  videoAutoplay: null,
  alterateBehaviour: null,
  alterateBehaviourLabel: null,
  filterTitle: null,
  filterType: null,
  filterKey: null,
  filterValues: null,
  screenReaderDescription: null,
}) {}
