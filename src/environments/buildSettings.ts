/**
 * What a build is given. The bundler writes each `process.env.EXPO_PUBLIC_…` into the program where it stands, so every
 * setting is read by its full name. A build without settings talks to the demo back end.
 */
import { demoUrl } from './demoBackEnd';
import { envRecords } from './envRecords';
import { serviceAddresses } from './serviceAddresses';
import type { EnvConfiguration } from './types';

export type BuildEnvironment = 'PROD' | 'PRE_PROD' | 'STAGE' | 'RELEASE';

const ENV = (process.env.EXPO_PUBLIC_ENV || 'PROD') as BuildEnvironment;

/** The environment record until a configuration is loaded: that of the build's own environment. */
export const buildEnvConfiguration: Readonly<EnvConfiguration> = {
  ...envRecords[ENV === 'RELEASE' ? 'PROD' : ENV],
  ENV,
  IS_SENTRY_ON: process.env.EXPO_PUBLIC_IS_SENTRY_ON === 'true',
};

export const buildSettings = {
  ...buildEnvConfiguration,
  ENV,
  /** An OpenTelemetry collector, which gets what the vendors' services would have been sent; empty switches that off. */
  COLLECTOR_URL: process.env.EXPO_PUBLIC_COLLECTOR_URL ?? demoUrl('/demo'),
  /** The web API key of the project that signs users in by e-mail; nobody is asked without one. */
  EMAIL_SIGN_IN_KEY: process.env.EXPO_PUBLIC_EMAIL_SIGN_IN_KEY || '',
  /** Where the campaign service's API is; `{app}` stands for the id of the environment's app. */
  SWRVE_URL: process.env.EXPO_PUBLIC_SWRVE_URL || 'https://{app}.api.swrve.com',
  /** Host name or address that is asked, over HTTPS, to tell a missing internet from a failing service. */
  INTERNET_PROBE_ADDRESS: process.env.EXPO_PUBLIC_INTERNET_PROBE_ADDRESS || '1.1.1.1',
  /** Answers `{ip}` with the address that a request comes from; nobody is asked without one. */
  IP_ECHO_URL: process.env.EXPO_PUBLIC_IP_ECHO_URL || demoUrl('/demo/ip'),
  APP_STORE_URL: process.env.EXPO_PUBLIC_APP_STORE_URL || demoUrl('/app-store'),
  HELP_URL: process.env.EXPO_PUBLIC_HELP_URL || demoUrl('/help'),
  WEB_URL: process.env.EXPO_PUBLIC_WEB_URL || serviceAddresses.production.backEnd,
};
