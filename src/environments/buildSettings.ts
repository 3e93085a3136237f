/**
 * What a build is given. The bundler writes each `process.env.EXPO_PUBLIC_…` into the program where it stands, so every
 * setting is read by its full name. A build without settings talks to the demo back end.
 */

declare const window: { location?: { origin: string } } | undefined;

/** In a browser the demo back end serves the page itself; a phone reaches it at the address the build names. */
const demoOrigin =
  process.env.EXPO_PUBLIC_DEMO_ORIGIN ||
  (typeof window !== 'undefined' && window.location?.origin) ||
  'http://localhost:8080';

export type BuildEnvironment = 'PROD' | 'PRE_PROD' | 'STAGE' | 'RELEASE';

export const buildSettings = {
  ENV: (process.env.EXPO_PUBLIC_ENV || 'PROD') as BuildEnvironment,
  demoOrigin,
};
