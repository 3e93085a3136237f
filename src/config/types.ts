import type {
  ApiConfig,
  AppSettings,
  EnvConfiguration,
  FeatureControl,
  SettingsMenuItem,
} from 'src/environments/types';

export type { ApiConfig, AppSettings, EnvConfiguration, FeatureControl, SettingsMenuItem };

export interface ContentMarkers {
  fontColor?: string;
  backgroundColor?: string;
  borderColor?: string;
}

/** The style of a page. Colours are texts, as in the configuration. */
export interface PageStyling {
  title?: string;
  isDefault: boolean;
  logo?: string;
  increasedTopMargin: boolean;
  backgroundImage?: string;
  backgroundColor?: string;
  blackColor?: string;
  bodyColor?: string;
  errorColor?: string;
  foregroundColor?: string;
  primaryColor?: string;
  successColor?: string;
  warningColor?: string;
  whiteColor?: string;
  contentMarkers?: ContentMarkers;
}

/** The sizes of a card in device-independent pixels. Only the size of the requested picture is in real pixels. */
export interface CardGeometry {
  width: number;
  /** Undefined if it follows from the width and the aspect ratio. */
  height?: number;
  aspectRatio: number;
  borderRadius: number;
  marginRight: number;
  imageWidth: number;
  imageHeight: number;
  hasSubTitle?: boolean;
  titleAlign?: 'center';
}

export interface ModuleStyle {
  collection?: CardGeometry;
  /**
   * The sizes of a template's cards. Empty if the style is only a picture size without a template. The sizes are then
   * in `width`, `height`, `imageWidth` and `imageHeight`.
   */
  stripe?: Partial<CardGeometry>;
  logo?: { top: number; right?: number; left?: string };
  width?: number;
  height?: number;
  imageWidth?: number;
  imageHeight?: number;
}

/** What a module loads: a route of the route table, and the filters for the request. */
export interface DataSource {
  /** The route group. */
  Service?: string;
  request?: {
    /** The route key. */
    method?: string;
    baseUrl?: string;
  };
  params?: {
    /**
     * Texts of the form `key[value]`. A value that begins with a colon is a placeholder, which the request replaces.
     */
    filter?: string[];
    sort?: string;
    size?: number | string;
  };
}

export interface EditorialAction {
  /** The name of a configured item action: "PAGE_LINK", "DEEPLINK" and so on. */
  type?: string;
  actionName?: string;
  /** The other app to open: a package name on Android, a link on iOS. */
  package?: string;
  url?: string;
  page_id?: string;
  module?: AppModuleConfig | null;
}

/** The kinds of tiles that the configuration itself contains. */
export const EditorialTypes = { EDITORIAL: 'editorial', EDITORIAL_BUTTON: 'editorialButton' } as const;

/** A tile that the configuration itself contains, unlike the content items of the back end. */
export interface EditorialItem {
  id: string;
  title?: string;
  subtitle?: string;
  description?: string;
  style: { background_image: string | null; background_color?: string; logo?: string };
  action: EditorialAction | null;
  /** "editorial" or "editorialButton". Undefined for the entries of `multiDataSource`. */
  type?: string;
}

/** One entry of a module's `multiDataSource`: either a single editorial tile or a list from the back end. */
export interface ModuleSource {
  id: string;
  nextDataSourceId?: string;
  editorialItem?: EditorialItem;
  dynamicDataSource?: DataSource;
}

export interface ModuleCollection {
  id: string;
  title: string;
  type?: string;
  datasource?: DataSource;
}

export interface AppModuleConfig {
  id: string;
  title?: string;
  /** The kind: "STRIPE", "COLLECTION", "EPG", "FILTER" or "UNKNOWN". */
  module: string;
  /** The template: "GALLERY", "LANDSCAPE_M" and so on. */
  type: string;
  collection?: ModuleCollection;
  items?: EditorialItem[];
  datasource?: DataSource;
  multiDataSource?: ModuleSource[];
  style?: ModuleStyle;
  config?: { autoScroll?: number; topTen: boolean };
  hideContentMarker?: boolean;
}

export interface AppPageConfig {
  title: string;
  id: string;
  /**
   * The purpose of the page, such as "EPG". Undefined for the built-in TV page, which has no style and no slug either.
   */
  intent?: string;
  modules: readonly AppModuleConfig[];
  type: string;
  pageStyle?: PageStyling;
  slug?: string;
  parent?: string | null;
  subpages?: readonly string[];
}

export interface MainMenuItem {
  title: string;
  /** The page's id; "LIVE_TV" for an entry without a page, and empty for an entry that opens another app. */
  id: string;
  icon: string;
}

export interface ContentConfig {
  settings_menu: readonly SettingsMenuItem[];
  footer_menu: Record<string, never>;
  main_menu: MainMenuItem[];
  configs: AppPageConfig[];
}

export interface LayoutConfig {
  dsm_surface_color: string;
  dsm_white_color: string;
  title?: string;
  logo?: string;
  primary?: string;
  background?: string;
  error_color?: string;
  background_image?: string;
  advanced?: boolean;
  defaultPageStyle?: PageStyling;
  // The background pictures of the welcome and sign-in screens. The converted configuration has none.
  landing_background_phone_portrait?: string;
  landing_background_web_tablet?: string;
  login_background?: string;
}

export interface CcLanguage {
  code: string;
  default?: boolean;
  flag?: string;
  /** The address of the language's texts. */
  url?: string;
  language?: string;
}

export interface UserAvatar {
  key: string;
  /** The picture's address. */
  value: string;
}

export interface ContentRating {
  /** The age limit. */
  value: number;
  /** Whether this age limit is meant for kids profiles. */
  forKids: boolean;
}

/** The configuration as the screens read it. It combines the content configuration and the built-in tables. */
export interface AppConfiguration {
  is_local_environment: boolean;
  api_config: ApiConfig;
  app_config: AppSettings;
  feature_control: FeatureControl;
  layout_config: LayoutConfig;
  streams: Record<string, never>;
  content_config: ContentConfig;
  languages: CcLanguage[];
  /** The time at which the service last sent or confirmed the configuration, or null for a built-in one. */
  lastUpdate: number | null;
  envConfiguration: EnvConfiguration;
  userProfiles?: UserAvatar[];
  contentRatings?: ContentRating[];
  allowedWrongAttempts?: string;
  wrongAttemptsLockDuration?: string;
}
