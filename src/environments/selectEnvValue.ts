import { type BuildEnvironment, buildSettings } from './buildSettings';

/**
 * Returns the value for an environment, by default for that of the build. Copy it before you change it, because all
 * callers get the same object.
 */
export const selectEnvValue = <Value>(values: Readonly<Record<BuildEnvironment, Value>>, env?: string): Value =>
  values[(env || buildSettings.ENV) as BuildEnvironment];

/** Returns a function that selects one of two values. Every environment except staging uses the production value. */
export const productionOrStaging =
  <Value>(production: Value, staging: Value) =>
  (env?: string) =>
    selectEnvValue({ PROD: production, PRE_PROD: production, RELEASE: production, STAGE: staging }, env);

export const IS_PROD_ENV = (env?: string) => env === 'PROD';
export const IS_STAGE_ENV = (env?: string) => env === 'STAGE';
