/** Where this build finds each service: scheme and host, without a path. */

/** In a browser the demo back end serves the page itself; a phone reaches it at the address the build names. */
export const demoOrigin =
  process.env.EXPO_PUBLIC_DEMO_ORIGIN || globalThis.window?.location?.origin || 'http://localhost:8080';

export const serviceAddresses = {
  production: {
    backEnd: process.env.EXPO_PUBLIC_PROD_BACK_END_URL || demoOrigin,
    signOn: process.env.EXPO_PUBLIC_PROD_SIGN_ON_URL || demoOrigin,
    configuration: process.env.EXPO_PUBLIC_PROD_CONFIGURATION_URL || demoOrigin,
  },
  /** Pre-production has a configuration service of its own and nothing else. */
  preProduction: {
    configuration: process.env.EXPO_PUBLIC_PRE_PROD_CONFIGURATION_URL || demoOrigin,
  },
  staging: {
    backEnd: process.env.EXPO_PUBLIC_STAGE_BACK_END_URL || demoOrigin,
    signOn: process.env.EXPO_PUBLIC_STAGE_SIGN_ON_URL || demoOrigin,
  },
};
