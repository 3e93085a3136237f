import { demoKey } from './demoBackEnd';
import type { Env } from './env';
import { serviceUrls } from './serviceUrls';
import type { EnvConfiguration } from './types';

const { production, preProduction, staging } = serviceUrls;

const registerUrl = `${production.signOn}/sso/rest/v1/user/register/email/`;

const productionBackEnd = {
  SSO_URL: `${production.signOn}/sso/rest/v1/oauth/authorize`,
  SSO_REGISTER_URL: registerUrl,
  BASE_URL: `${production.backEnd}/v1`,
  IS_SENTRY_ON: false,
};

const stagingSwrve = {
  SWRVE_APP_ID: Number(process.env.EXPO_PUBLIC_STAGE_SWRVE_APP_ID || 0),
  SWRVE_API_KEY: process.env.EXPO_PUBLIC_STAGE_SWRVE_API_KEY || '',
};

const productionMixpanelKey = process.env.EXPO_PUBLIC_PROD_MIXPANEL_KEY || '';

const productionAnalytics = {
  ENV: 'PROD',
  NPAW_ENV: 'tavorin',
  CONVIVA_API_KEY: process.env.EXPO_PUBLIC_PROD_CONVIVA_API_KEY || '',
  APP_MODE: 'Tavorin',
  NEW_RELIC_IOS_TOKEN: process.env.EXPO_PUBLIC_PROD_NEW_RELIC_IOS_TOKEN || '',
  NEW_RELIC_ANDROID_TOKEN: process.env.EXPO_PUBLIC_PROD_NEW_RELIC_ANDROID_TOKEN || '',
};

const nielsenKeys = {
  NIELSEN_ANDROID_SE_KEY: process.env.EXPO_PUBLIC_NIELSEN_ANDROID_SE_KEY || '',
  NIELSEN_IOS_SE_KEY: process.env.EXPO_PUBLIC_NIELSEN_IOS_SE_KEY || '',
  NIELSEN_ANDROID_DK_KEY: process.env.EXPO_PUBLIC_NIELSEN_ANDROID_DK_KEY || '',
  NIELSEN_IOS_DK_KEY: process.env.EXPO_PUBLIC_NIELSEN_IOS_DK_KEY || '',
};

const configurationService = (url: string, apiKey: string) => ({
  CC_URL: url,
  CC_CONFIG_PATH: '/v4/group',
  CC_IOS_API_KEY: apiKey,
  CC_ANDROID_API_KEY: apiKey,
});

/** The three environment records. Pre-production runs on the production back end, so its `ENV` says "PROD". */
export const envRecords: Readonly<Record<Env, Readonly<EnvConfiguration>>> = {
  PROD: {
    ...productionBackEnd,
    SWRVE_APP_ID: Number(process.env.EXPO_PUBLIC_PROD_SWRVE_APP_ID || 0),
    SWRVE_API_KEY: process.env.EXPO_PUBLIC_PROD_SWRVE_API_KEY || '',
    MIXPANEL_KEY: productionMixpanelKey,
    ...productionAnalytics,
    ...nielsenKeys,
    ...configurationService(
      production.configuration,
      process.env.EXPO_PUBLIC_PROD_CONFIGURATION_API_KEY || demoKey('cc-prod'),
    ),
  },
  PRE_PROD: {
    ...productionBackEnd,
    ...stagingSwrve,
    MIXPANEL_KEY: productionMixpanelKey,
    ...productionAnalytics,
    ...nielsenKeys,
    ...configurationService(
      preProduction.configuration,
      process.env.EXPO_PUBLIC_PRE_PROD_CONFIGURATION_API_KEY || demoKey('cc-preprod'),
    ),
  },
  STAGE: {
    SSO_URL: `${staging.signOn}/sso/rest/v1/oauth/authorize`,
    SSO_REGISTER_URL: registerUrl,
    BASE_URL: `${staging.backEnd}/v1`,
    IS_SENTRY_ON: true,
    ...stagingSwrve,
    MIXPANEL_KEY: process.env.EXPO_PUBLIC_STAGE_MIXPANEL_KEY || '',
    ENV: 'STAGE',
    NPAW_ENV: 'tavorindev',
    CONVIVA_API_KEY: process.env.EXPO_PUBLIC_STAGE_CONVIVA_API_KEY || '',
    CONVIVA_GATEWAY_URL: process.env.EXPO_PUBLIC_STAGE_CONVIVA_GATEWAY_URL || staging.backEnd,
    APP_MODE: 'Tavorin',
    NEW_RELIC_IOS_TOKEN: process.env.EXPO_PUBLIC_STAGE_NEW_RELIC_IOS_TOKEN || '',
    NEW_RELIC_ANDROID_TOKEN: process.env.EXPO_PUBLIC_STAGE_NEW_RELIC_ANDROID_TOKEN || '',
    ...nielsenKeys,
    ...configurationService(
      production.configuration,
      process.env.EXPO_PUBLIC_STAGE_CONFIGURATION_API_KEY || demoKey('cc-stage'),
    ),
  },
};
