import { createSelector } from 'reselect';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import type { AppPageConfig, MainMenuItem, PageStyling } from 'src/config/types';
import { HIDDEN_MAIN_MENU_PAGES } from 'src/environments/builtInPages';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import type { GuestEntitlementTag, PlayerSettings, PlayerSkipSettings, SettingsMenuItem } from 'src/environments/types';
import { defaultCountry } from 'src/services/locale/localeConstants';
import {
  MAX_ITEMS_FOR_TAB_BAR_NAVIGATION,
  MODULE_MAIN_MENU_HOME_SCREEN_NAME,
  SCREEN,
} from 'src/services/navigation/screens';
import { withRouteNames } from 'src/services/navigation/withRouteNames';
import { convertToObject } from '../core/convertToObject';
import { requestFailure, requestPending, requestSuccess } from '../core/requestStatus';
import type { StoreState } from '../state';

const DEFAULT_EPG_CHUNK_MS = 21_600_000;
const DEFAULT_EPG_CHUNK_LOAD_SPREAD_MS = 120_000;

// Shared defaults. A new object at every call would look like a change, and render components again.
const noPages: AppPageConfig[] = [];
const noTabs: MainMenuItem[] = [];
const noModules: AppPageConfig['modules'] = [];
const noMenu: readonly SettingsMenuItem[] = [];
const noTags: readonly GuestEntitlementTag[] = [];
const noProfiles: readonly unknown[] = [];
const noPlayerSettings: PlayerSettings = {};
const noSkipSettings: PlayerSkipSettings = {};

export const selectConfig = (state: StoreState) => state.config;
export const selectApiConfig = (state: StoreState) => state.config.api;
export const selectAppConfig = (state: StoreState) => state.config.app;
export const selectLayoutConfig = (state: StoreState) => state.config.layout;
export const selectContentConfig = (state: StoreState) => state.config.content;
export const selectFeatureControlConfig = (state: StoreState) => state.config.featureControl;
export const selectEnvConfig = (state: StoreState) => state.config.envConfiguration;
export const selectLanguagesList = (state: StoreState) => state.config.languages;
export const selectUserAvatars = (state: StoreState) => state.config.userProfiles;
export const selectContentRatings = (state: StoreState) => state.config.contentRatings;
export const selectAllowedWrongAttempts = (state: StoreState) => state.config.allowedWrongAttempts;
export const selectWrongAttemptsLockDuration = (state: StoreState) => state.config.wrongAttemptsLockDuration;
export const selectCcLibVersion = (state: StoreState) => state.config.ccLibVersion;
export const selectConfigLastUpdateTime = (state: StoreState) => state.config.lastUpdate;
export const selectDevModeError = (state: StoreState) => state.config.devModeError;
export const selectIfDevModeActive = (state: StoreState) => state.config.isDevModeActive;
export const selectIfDevModePossible = (state: StoreState) => state.config.hasDevMode;
export const selectIfUpdatedConfigAvailable = (state: StoreState) => state.config.updatedConfigAvailable;

export const selectConfigRequest = (state: StoreState) => state.config.getConfigRequest;
export const selectIfConfigRequestPending = (state: StoreState) => requestPending(state.config.getConfigRequest.status);
export const selectIfConfigRequestSuccess = (state: StoreState) => requestSuccess(state.config.getConfigRequest.status);
export const selectIfConfigRequestFailure = (state: StoreState) => requestFailure(state.config.getConfigRequest.status);
export const selectIfLanguagesRequestSuccess = (state: StoreState) =>
  requestSuccess(state.config.getLanguagesRequest.status);
export const selectIfLanguagesRequestFailure = (state: StoreState) =>
  requestFailure(state.config.getLanguagesRequest.status);

// Settings

/** Undefined until a configuration is loaded. */
export function selectIfUserNeedsToLogin({ config: { featureControl } }: StoreState): boolean | undefined {
  const { guest_mode, guest_mode_show_login } = featureControl;
  if (guest_mode === undefined || guest_mode_show_login === undefined) return undefined;
  return !guest_mode || guest_mode_show_login;
}
export const selectIfSideBarNavigation = (state: StoreState) => state.config.featureControl.sidebar_navigation;

export const selectPlayerConfigSetting = (state: StoreState) => state.config.app.player_config || noSkipSettings;
export const selectPlayerSetting = (state: StoreState) => state.config.app.player_settings || noPlayerSettings;
export const selectAppConfigProfiles = (state: StoreState) =>
  (state.config.app.miscellanious?.profiles as readonly unknown[] | undefined) || noProfiles;

export const selectEpgChunkTimeLength = (state: StoreState) =>
  state.config.app.epg_settings?.chunk_time_length || DEFAULT_EPG_CHUNK_MS;
export const selectEpgChunkSize = (state: StoreState) => state.config.app.epg_settings?.chunk_size;
export const selectEpgChunkLoadRandomizer = (state: StoreState) =>
  state.config.app.epg_settings?.chunk_load_randomizer || DEFAULT_EPG_CHUNK_LOAD_SPREAD_MS;

export const getGuestEntitlementTags = (state: StoreState) =>
  state.config.app.authentication?.guest_entitlement_tag || noTags;
/**
 * Despite its name, the `language` of a tag is a country code: "se" finds the Swedish tag, but "sv" finds none. Without
 * a match, this returns the tag of the device's country.
 */
export const selectGuestEntitlementTagByLanguage = (language?: string) =>
  createSelector(getGuestEntitlementTags, (tags) => {
    const tagsByCountry = convertToObject(tags, 'language');
    return (tagsByCountry[language ?? ''] ?? tagsByCountry[defaultCountry])?.value;
  });

export const selectContentRatingByValue = (value?: number) =>
  createSelector(selectContentRatings, (ratings) => ratings?.find((rating) => rating.value === value));
export const selectUserAvatarUrlByKey = (key?: string) =>
  createSelector(selectUserAvatars, (avatars) => avatars?.find((avatar) => avatar.key === key)?.value);

/** The customer service menu: the parent entry, with all other entries as its subpages. */
export const selectCustomerService = createSelector(
  (state: StoreState) => state.config.app.customer_service?.customer_service,
  (entries = []): SettingsMenuItem | undefined => {
    const isParent = ({ action }: SettingsMenuItem) => action.type === SettingsMenuActionType.PARENT_MENU;
    const parent = entries.find(isParent);
    const subpages = entries.filter((entry) => !isParent(entry));
    if (!parent || subpages.length === 0) return undefined;
    return { ...parent, action: { ...parent.action, subpages } };
  },
);

/**
 * When the client next checks for a newer configuration. A random part keeps all clients from sending the request at
 * the same time. The selector is memoized, because a new random number at every call would keep changing the time.
 */
export const selectConfigNextUpdateTime = createSelector(
  selectConfigLastUpdateTime,
  (state: StoreState) => state.config.api.update_interval,
  (state: StoreState) => state.config.api.update_interval_randomizer,
  (lastUpdate, intervalMs, spreadMs) =>
    lastUpdate && intervalMs && spreadMs ? lastUpdate + intervalMs - Math.floor(Math.random() * spreadMs) : undefined,
);

// Pages and menus

export const selectMainMenuConfig = (state: StoreState) => state.config.content.main_menu || noTabs;
export const selectSettingsMenuConfig = (state: StoreState) => state.config.content.settings_menu || noMenu;
export const selectPagesContentConfig = (state: StoreState) => state.config.content.configs || noPages;
/** All pages, each with the name of its route. Every tab can open all of them. */
export const selectSubPagesConfigs = createSelector(selectPagesContentConfig, (pages) =>
  withRouteNames(pages, Object.values(SCREEN)),
);

export const selectVisibleMainMenuItems = createSelector(selectMainMenuConfig, (tabs) =>
  tabs.filter((tab) => tab.icon),
);

/** The tabs that the tab bar shows, each with its page and the name of its route. */
export const selectMainMenuPagesConfig = createSelector(
  selectMainMenuConfig,
  selectPagesContentConfig,
  (tabs, pages): { tab: MainMenuItem; config: AppPageConfig; name: string }[] =>
    withRouteNames(
      tabs.flatMap((tab) => {
        const config = pages.find((page) => page.id === tab.id);
        return config && !HIDDEN_MAIN_MENU_PAGES.includes(config.intent ?? '') ? [{ ...tab, tab, config }] : [];
      }),
    ).slice(0, MAX_ITEMS_FOR_TAB_BAR_NAVIGATION),
);

/** The name of the viewer's home tab. A child's home tab has another name than an adult's. */
export const selectHomeTab = createSelector(selectMainMenuPagesConfig, (entries): string => {
  const home =
    entries.find(({ tab }) => tab.title === MODULE_MAIN_MENU_HOME_SCREEN_NAME) ??
    entries.find(({ config }) => config.intent === 'HOME') ??
    entries[0];
  return home?.name ?? MODULE_MAIN_MENU_HOME_SCREEN_NAME;
});

const selectFirstPageWith = (field: 'intent' | 'id' | 'title') => (value?: string) =>
  createSelector(selectPagesContentConfig, (pages) =>
    value === undefined ? undefined : pages.find((page) => page[field] === value),
  );
export const selectPageConfigByIntent = selectFirstPageWith('intent');
export const selectPageConfigById = selectFirstPageWith('id');
export const selectPageConfigByTitle = selectFirstPageWith('title');

const selectChannelDetailsPage = selectPageConfigByIntent('CHANNEL_DETAILS');
export const selectChannelDetailsModules = (state: StoreState) => selectChannelDetailsPage(state)?.modules || noModules;

// Styles

export const selectBackground = (state: StoreState) => state.config.layout.background;
export const selectDefaultPageStyle = (state: StoreState): PageStyling =>
  state.config.layout.defaultPageStyle || DEFAULT_PAGE_STYLING;
export const selectPageStylingByIntent = (intent?: string) =>
  createSelector(
    selectPageConfigByIntent(intent),
    selectDefaultPageStyle,
    (page, defaultStyle): PageStyling => page?.pageStyle || defaultStyle,
  );
