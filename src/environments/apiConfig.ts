import { buildSettings } from './buildSettings';
import { routeTables } from './routes/routeTables';
import { productionOrStaging } from './selectEnvValue';
import { serviceUrls } from './serviceUrls';
import type { ApiConfig } from './types';

/** The former address of the configuration service. Nothing uses it any more. */
export const BASE_URL = `${serviceUrls.production.configuration}/api/v3/group`;

const updateTimes = { update_interval: 10_800_000, update_interval_randomizer: 300_000 };

const production = {
  timeout_limit: 40_000,
  ...updateTimes,
  slowlog_limit: 10_000,
  page_size: 15,
  web_url: buildSettings.WEB_URL,
};

const staging = {
  style_settings: { button_style: '' },
  timeout_limit: null,
  ...updateTimes,
  slowlog_limit: null,
  page_size: 15,
  web_url: buildSettings.WEB_URL,
};

const productionGuest: ApiConfig = {
  config_id: 'tavorin_mobile_guest_mode',
  ...production,
  routes: routeTables.productionGuest,
};
const productionSignedIn: ApiConfig = {
  config_id: 'tavorin_mobile',
  ...production,
  routes: routeTables.productionSignedIn,
};
const stagingGuest: ApiConfig = { config_id: 'guest_mode__mobile', ...staging, routes: routeTables.stagingGuest };
const stagingSignedIn: ApiConfig = { config_id: 'tavorin__mobile', ...staging, routes: routeTables.stagingSignedIn };

/** Returns the settings with which a signed-in user's client reaches the back end. */
export const API_CONFIG = productionOrStaging(productionSignedIn, stagingSignedIn);
export const API_CONFIG_GUEST = productionOrStaging(productionGuest, stagingGuest);

/**
 * The settings of the built-in guest configuration. The client also takes the addresses for signing in and out from
 * here, if the loaded configuration has none and the selected environment is unknown.
 */
export const BUILT_IN_GUEST_API_CONFIG = productionGuest;
