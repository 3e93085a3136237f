/**
 * The settings of this build. The bundler replaces each `process.env.EXPO_PUBLIC_…` by its value, so the code must
 * contain the full name of every setting. A build without settings uses the demo back end.
 */
import { demoUrl } from './demoBackEnd';
import { envRecords } from './envRecords';
import { serviceUrls } from './serviceUrls';
import type { EnvConfiguration } from './types';

export type BuildEnvironment = 'PROD' | 'PRE_PROD' | 'STAGE' | 'RELEASE';

const ENV = (process.env.EXPO_PUBLIC_ENV || 'PROD') as BuildEnvironment;

/** The record of the build's own environment, which is used until a configuration is loaded. */
export const buildEnvConfiguration: Readonly<EnvConfiguration> = {
  ...envRecords[ENV === 'RELEASE' ? 'PROD' : ENV],
  ENV,
  IS_SENTRY_ON: process.env.EXPO_PUBLIC_IS_SENTRY_ON === 'true',
};

export const buildSettings = {
  ...buildEnvConfiguration,
  ENV,
  /**
   * The address of an OpenTelemetry collector, which receives the events for the vendors' services. An empty text turns
   * this off.
   */
  COLLECTOR_URL: process.env.EXPO_PUBLIC_COLLECTOR_URL ?? demoUrl('/demo'),
  /** The web API key of the project for signing in by e-mail. Without a key, no request is sent. */
  EMAIL_SIGN_IN_KEY: process.env.EXPO_PUBLIC_EMAIL_SIGN_IN_KEY || '',
  /** The address of the campaign service's API. `{app}` is replaced by the id of the environment's app. */
  SWRVE_URL: process.env.EXPO_PUBLIC_SWRVE_URL || 'https://{app}.api.swrve.com',
  /**
   * A host name or IP address. If the back end fails, a request to it over HTTPS shows whether there is an internet
   * connection at all.
   */
  INTERNET_PROBE_ADDRESS: process.env.EXPO_PUBLIC_INTERNET_PROBE_ADDRESS || '1.1.1.1',
  /** Responds with `{ip}`, the caller's IP address. Without this service, the About page has no row for it. */
  IP_ECHO_URL: process.env.EXPO_PUBLIC_IP_ECHO_URL || demoUrl('/demo/ip'),
  APP_STORE_URL: process.env.EXPO_PUBLIC_APP_STORE_URL || demoUrl('/app-store'),
  HELP_URL: process.env.EXPO_PUBLIC_HELP_URL || demoUrl('/help'),
  WEB_URL: process.env.EXPO_PUBLIC_WEB_URL || serviceUrls.production.backEnd,
};
