import { type BuildEnvironment, buildSettings } from './buildSettings';

/** The entry of the environment given, or of the build's own when none is. The tables are shared: copy to change. */
export const selectEnvValue = <Value>(values: Readonly<Record<BuildEnvironment, Value>>, env?: string): Value =>
  values[(env || buildSettings.ENV) as BuildEnvironment];

/** For tables that know two environments: whatever is not staging runs on production. */
export const productionOrStaging =
  <Value>(production: Value, staging: Value) =>
  (env?: string) =>
    selectEnvValue({ PROD: production, PRE_PROD: production, RELEASE: production, STAGE: staging }, env);

export const IS_PROD_ENV = (env?: string) => env === 'PROD';
export const IS_STAGE_ENV = (env?: string) => env === 'STAGE';
