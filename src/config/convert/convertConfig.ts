import type { ConfigResponse } from 'cclib/loadResult';
import { configurationKey, withoutKey } from 'src/config/configurationKey';
import type {
  CCQCcConfig,
  CCQCcLanguage,
  CCQCcModule,
  CCQCcPageConfig,
  CCQCcPageStyle,
} from 'src/config/libraryAliases';
import type { AppConfiguration, AppPageConfig, CcLanguage } from 'src/config/types';
import { API_CONFIG, API_CONFIG_GUEST } from 'src/environments/apiConfig';
import { APP_CONFIG, APP_CONFIG_GUEST } from 'src/environments/appConfig';
import { LAYOUT_CONFIG, LIVE_TV_CONFIG, MODULAR_PAGE } from 'src/environments/builtInPages';
import { ENV_CONFIG } from 'src/environments/envConfig';
import { FEATURE_CONTROL } from 'src/environments/featureControl';
import { SETTINGS_MENU } from 'src/environments/settingsMenu';
import { getCustomerServiceMenu, getMainMenu } from './menus';
import { moduleConverter } from './moduleConverter';
import { convertLayoutConfig, getPageStyle } from './pageStyle';
import { getUserProfiles, parseContentRatings } from './profileSettings';

/**
 * Combines the content configuration and the environment's built-in tables into the record that the screens read. They
 * never read the configuration library's own records.
 */
export function convertCCQConfigToDefault(
  { config, lastUpdate }: Pick<ConfigResponse, 'config' | 'lastUpdate'>,
  env?: string,
  isGuest = false,
): AppConfiguration {
  const { menus, settings, defaultPageStyle } = config;
  const setting = (key: string) => settings.getValue(key) || undefined;
  return {
    is_local_environment: false,
    api_config: {
      ...(isGuest ? API_CONFIG_GUEST(env) : API_CONFIG(env)),
      // The about page reads the date in the parentheses.
      config_id: `${config.groupName ?? ''} (${lastUpdate})`.trim(),
    },
    app_config: {
      ...(isGuest ? APP_CONFIG_GUEST(env) : { ...APP_CONFIG(env), customer_service: getCustomerServiceMenu(menus) }),
      minimum_version: setting('minimumVersion'),
      forced_update: setting('forcedUpgrade') === 'true' || undefined,
      errorCodeUrl: setting('errorCodeUrl'),
      thirdPartyActivationUrl: setting('thirdPartyActivationUrl'),
    },
    feature_control: FEATURE_CONTROL,
    layout_config: {
      ...LAYOUT_CONFIG,
      ...convertLayoutConfig(defaultPageStyle),
      defaultPageStyle: getPageStyle(null, defaultPageStyle),
    },
    streams: {},
    content_config: {
      settings_menu: SETTINGS_MENU,
      footer_menu: {},
      main_menu: getMainMenu(menus),
      configs: getPages(config.pages, config.modules, defaultPageStyle),
    },
    languages: config.languages.map((language) => convertLanguage(language, configurationKey(ENV_CONFIG(env)))),
    lastUpdate,
    envConfiguration: { ...ENV_CONFIG(env) },
    userProfiles: getUserProfiles(settings.getValue('userProfiles')),
    contentRatings: parseContentRatings(settings.getValues('contentRatings')),
    allowedWrongAttempts: setting('allowedWrongAttempts'),
    wrongAttemptsLockDuration: setting('wrongAttemptsLockDuration'),
  };
}

/** Returns the configured pages, followed by the built-in TV page, which is always the last. */
export function getPages(
  pages: readonly CCQCcPageConfig[],
  modules: CCQCcConfig['modules'],
  defaultPageStyle: CCQCcPageStyle,
): AppPageConfig[] {
  const convertModule = moduleConverter(modules);
  const convertPage = (page: CCQCcPageConfig): AppPageConfig => ({
    title: page.title ?? '',
    id: page.id,
    intent: page.intent.name,
    modules: page.modules.flatMap((module: CCQCcModule) => convertModule(module) ?? []),
    type: MODULAR_PAGE,
    pageStyle: getPageStyle(styleOf(page), defaultPageStyle),
    slug: page.slug ?? undefined,
  });
  return [...pages.map(convertPage), LIVE_TV_CONFIG];
}

const styleOf = ({ pageStyle, increasedTopMargin, backgroundImage }: CCQCcPageConfig): CCQCcPageStyle =>
  pageStyle.copy({
    increasedTopMargin: increasedTopMargin || pageStyle.increasedTopMargin,
    backgroundImage: backgroundImage ?? pageStyle.backgroundImage,
  });

const convertLanguage = (
  { code, default: isDefault, flag, url, language }: CCQCcLanguage,
  key: string,
): CcLanguage => ({
  code,
  default: isDefault ?? undefined,
  flag: flag ?? undefined,
  url: url ? withoutKey(url, key) : undefined,
  language: language ?? undefined,
});
