import { demoUrl } from './demoBackEnd';

/** The addresses of this build's services: scheme and host, without a path. */
export const serviceUrls = {
  production: {
    backEnd: process.env.EXPO_PUBLIC_PROD_BACK_END_URL || demoUrl(),
    signOn: process.env.EXPO_PUBLIC_PROD_SIGN_ON_URL || demoUrl(),
    configuration: process.env.EXPO_PUBLIC_PROD_CONFIGURATION_URL || demoUrl(),
  },
  /** Pre-production has a configuration service of its own. All its other services are those of production. */
  preProduction: {
    configuration: process.env.EXPO_PUBLIC_PRE_PROD_CONFIGURATION_URL || demoUrl(),
  },
  staging: {
    backEnd: process.env.EXPO_PUBLIC_STAGE_BACK_END_URL || demoUrl(),
    signOn: process.env.EXPO_PUBLIC_STAGE_SIGN_ON_URL || demoUrl(),
  },
};
