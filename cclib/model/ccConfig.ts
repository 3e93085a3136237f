import type { CcAdType } from './enumerations';
import type { CcMainMenu } from './menus';
import type { CcModule, CcPageConfig, CcPageStyle } from './pages';
import { given, valueRecord } from './valueRecord';

interface LanguageFields {
  code: string;
  default?: boolean | null;
  flag?: string | null;
  /** The address of the language's texts. It contains the service's key: don't log it. */
  url?: string | null;
  language?: string | null;
}

export class CcLanguage extends valueRecord<LanguageFields>('CcLanguage', {
  code: given,
  default: null,
  flag: null,
  url: null,
  language: null,
}) {}

interface SettingsFields {
  settingsMap?: ReadonlyMap<string, readonly string[]>;
}

/** The settings for the host. Each name has one or more texts as its values. */
export class CcSettings extends valueRecord<SettingsFields>('CcSettings', { settingsMap: new Map() }) {
  /** The first value of a setting. */
  getValue(key: string): string | null {
    return this.getValues(key)?.[0] ?? null;
  }

  getValues(key: string): readonly string[] | null {
    return this.settingsMap.get(key) ?? null;
  }
}

interface FeatureFlagsFields {
  settingsMap: ReadonlyMap<string, boolean>;
}

export class CcFeatureFlags extends valueRecord<FeatureFlagsFields>('CcFeatureFlags', { settingsMap: given }) {
  getValue(key: string): boolean {
    return this.settingsMap.get(key) ?? false;
  }
}

interface AdSettingsFields {
  adType?: CcAdType | null;
  adUnit?: string | null;
  adFormat?: readonly string[] | null;
  contentFormat?: readonly string[] | null;
}

export class CcAdSettings extends valueRecord<AdSettingsFields>('CcAdSettings', {
  adType: null,
  adUnit: null,
  adFormat: null,
  contentFormat: null,
}) {}

interface ConfigFields {
  groupId?: string | null;
  groupName?: string | null;
  audienceName?: string | null;
  projectName?: string | null;
  pages: readonly CcPageConfig[];
  /** All modules whose display condition holds, including those marked as invisible and those on no page. */
  modules: readonly CcModule[];
  /** All menus except the sub-menus. A sub-menu is part of the menu item that opens it. */
  menus: readonly CcMainMenu[];
  settings: CcSettings;
  languages: readonly CcLanguage[];
  defaultPageStyle: CcPageStyle;
  featureFlags: CcFeatureFlags;
  experimentalAdSettings: readonly CcAdSettings[];
}

/**
 * The configuration for the current user. Entries whose display condition doesn't hold are left out. Where the document
 * refers to a record by its id, this contains the record itself.
 */
export class CcConfig extends valueRecord<ConfigFields>('CcConfig', {
  groupId: null,
  groupName: null,
  audienceName: null,
  projectName: null,
  pages: given,
  modules: given,
  menus: given,
  settings: given,
  languages: given,
  defaultPageStyle: given,
  featureFlags: given,
  experimentalAdSettings: given,
}) {
  getPage(slug: string): CcPageConfig | null {
    return this.pages.find((page) => page.slug === slug) ?? null;
  }
}
