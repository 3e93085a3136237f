// The tables read the build's settings when they are loaded, so the settings must be set before that.
process.env.EXPO_PUBLIC_ENV = 'STAGE';
process.env.EXPO_PUBLIC_PROD_BACK_END_URL = 'https://back.prod';
process.env.EXPO_PUBLIC_STAGE_BACK_END_URL = 'https://back.stage';
process.env.EXPO_PUBLIC_PROD_SIGN_ON_URL = 'https://sso.prod';
process.env.EXPO_PUBLIC_STAGE_SIGN_ON_URL = 'https://sso.stage';
process.env.EXPO_PUBLIC_PROD_CONFIGURATION_API_KEY = 'production';
process.env.EXPO_PUBLIC_PRE_PROD_CONFIGURATION_API_KEY = 'pre-production';
const { API_CONFIG, API_CONFIG_GUEST } = require('./apiConfig') as typeof import('./apiConfig');
const { APP_CONFIG_GUEST } = require('./appConfig') as typeof import('./appConfig');
const { ENV_CONFIG } = require('./envConfig') as typeof import('./envConfig');

test('routes lead to the back end of their environment, except for operations that only production offers', () => {
  const staging = API_CONFIG('STAGE').routes;
  expect(staging.User).toMatchObject({
    user_entitlements: 'https://back.stage/v1/user/entitlements',
    partner_status: 'https://back.prod/v1/user/partner-status',
    user_profiles: 'https://back.stage/v1/user/profiles',
    activate_profile: 'https://back.stage/v1/user/profiles/{profileId}/active',
    initialize_profile: 'https://back.prod/v1/user/profiles/initialized',
    verify_pin: 'https://back.prod/v1/user/verify-pin',
  });
  expect(staging.Vod?.purchase_verification).toBe('https://sso.stage/sso/rest/v1/oauth/authorize-purchase');
  expect(API_CONFIG_GUEST('PROD').routes.Mixed?.medialist).toBe('https://back.prod/v1/medialist/:id?guestMode=true');
});

test('pre-production has its own environment record, and shares everything else with production', () => {
  expect(API_CONFIG('PRE_PROD')).toBe(API_CONFIG('PROD'));
  expect(APP_CONFIG_GUEST('PRE_PROD')).toBe(APP_CONFIG_GUEST('PROD'));
  expect(ENV_CONFIG('PRE_PROD')).toMatchObject({
    ENV: 'PROD',
    BASE_URL: 'https://back.prod/v1',
    SWRVE_API_KEY: ENV_CONFIG('STAGE').SWRVE_API_KEY,
    MIXPANEL_KEY: ENV_CONFIG('PROD').MIXPANEL_KEY,
  });
  expect(ENV_CONFIG('PRE_PROD').CC_IOS_API_KEY).not.toBe(ENV_CONFIG('PROD').CC_IOS_API_KEY);
});

test('a release uses the tables of production, and the default is the environment of the build', () => {
  expect(ENV_CONFIG('RELEASE')).toBe(ENV_CONFIG('PROD'));
  expect(ENV_CONFIG('')).toBe(ENV_CONFIG('STAGE'));
  expect(API_CONFIG_GUEST()).toBe(API_CONFIG_GUEST('STAGE'));
});
