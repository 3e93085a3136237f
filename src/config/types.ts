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

/** A page's look. Colours are texts as the configuration gives them. */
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

/** Sizes of one card: device-independent pixels, but for the image, which is asked for in whole pixels. */
export interface CardGeometry {
  width: number;
  /** Absent where width and aspect ratio give it. */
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
  /** Empty for the sizes that belong to no module template; those stand flat beside it. */
  stripe?: Partial<CardGeometry>;
  logo?: { top: number; right?: number; left?: string };
  width?: number;
  height?: number;
  imageWidth?: number;
  imageHeight?: number;
}

/** What a module loads: a route of the route table and the filters to ask it with. */
export interface DataSource {
  /** The route group. */
  Service?: string;
  request?: {
    /** The route key. */
    method?: string;
    baseUrl?: string;
  };
  params?: {
    /** Texts of the form `key[value]`; a value that begins with a colon is filled in by the request. */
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

/** The kinds of tile that the configuration itself describes. */
export const EditorialTypes = { EDITORIAL: 'editorial', EDITORIAL_BUTTON: 'editorialButton' } as const;

/** A tile that the configuration itself describes, unlike the content items of the back end. */
export interface EditorialItem {
  id: string;
  title?: string;
  subtitle?: string;
  description?: string;
  style: { background_image: string | null; background_color?: string; logo?: string };
  action: EditorialAction | null;
  /** "editorial" or "editorialButton"; absent on the entries of a module's ordered source list. */
  type?: string;
}

/** One of a module's sources, in configured order: a single editorial item or a list of the back end. */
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
  /** Absent, like the style and the slug, on the built-in TV page. */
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
  /** The page's id; "LIVE_TV" for an entry without a page. */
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
  // Pictures behind the entry screens; the converted configuration has none.
  landing_background_phone_portrait?: string;
  landing_background_web_tablet?: string;
  login_background?: string;
}

export interface CcLanguage {
  code: string;
  default?: boolean;
  flag?: string;
  /** Where the language's dictionary is downloaded. */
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
  /** Whether a kids profile may take it. */
  forKids: boolean;
}

/** The configuration as the screens read it, built from the content configuration and the built-in tables. */
export interface AppConfiguration {
  is_local_environment: boolean;
  api_config: ApiConfig;
  app_config: AppSettings;
  feature_control: FeatureControl;
  layout_config: LayoutConfig;
  streams: Record<string, never>;
  content_config: ContentConfig;
  languages: CcLanguage[];
  /** When the remote service last delivered or confirmed the configuration; null for a built-in fallback. */
  lastUpdate: number | null;
  envConfiguration: EnvConfiguration;
  userProfiles?: UserAvatar[];
  contentRatings?: ContentRating[];
  allowedWrongAttempts?: string;
  wrongAttemptsLockDuration?: string;
}
