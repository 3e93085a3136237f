import type { AppConfiguration } from '../types';

/**
 * The types in this file describe responses of the former configuration endpoint. Their pages and modules have an older
 * format than `AppPageConfig`, and no screen shows them.
 */
export interface BuiltInDataSource {
  Service: string;
  request: { method: string };
  params?: { filter?: readonly string[]; size?: readonly string[] };
}

export interface BuiltInCard {
  id: 0;
  action: { type: 'VIEW_ALL' | 'PAGE' | 'NO_ACTION'; module?: Partial<BuiltInModule>; page_id?: string };
  title?: string;
  title_link: false;
  position?: number;
  style?: Readonly<Record<string, unknown>>;
}

export interface BuiltInModule {
  id: string | number;
  title?: string;
  module: 'gallery' | 'Stripe' | 'collection_new';
  type: 'single' | 'tv_now_next' | 'mixed' | 'portrait' | 'tv_channel' | 'editorial';
  variant: 'a1' | 'a2' | 'c1';
  datasource?: BuiltInDataSource;
  items?: readonly BuiltInCard[];
  collection?: Partial<BuiltInModule>;
  style?: Readonly<Record<string, unknown>>;
  conditional_display?: { country?: readonly string[]; deviceType?: readonly string[] };
  disabled?: boolean;
  min_elements?: number;
  scope?: string;
  icon?: '';
  language?: '';
  method?: '';
  track_id?: '';
  promotional?: '';
}

export interface BuiltInPage {
  id: string;
  title: string;
  type: 'modular_page' | 'default_page';
  parent: string | null;
  modules: readonly BuiltInModule[];
  subpages?: readonly [];
  layout_config?: Readonly<Record<string, string | boolean>>;
}

export interface BuiltInMenuEntry {
  title: string;
  id: string;
  icon?: string;
}

export interface BuiltInSettingsEntry {
  id: string;
  title: string;
  action: { type: string; subpages?: readonly string[] };
  hint?: string;
  /** A list as JSON text. */
  items?: string;
}

export interface BuiltInContent {
  configs: readonly BuiltInPage[];
  settings_menu: readonly BuiltInSettingsEntry[];
  main_menu: readonly BuiltInMenuEntry[];
  footer_menu: readonly BuiltInMenuEntry[];
}

/** A response of the former endpoint. All readers get the same `data` object, so they must not change it. */
export interface BuiltInResponse {
  success: true;
  data: AppConfiguration;
  err: null;
  transaction_id: string;
  /** Milliseconds since 1970. */
  servertime: number;
}
