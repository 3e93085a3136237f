import { productionGuest, productionSignedIn, stagingGuest, stagingSignedIn } from './appSettings';
import { selectEnvValue } from './selectEnvValue';

/** The behaviour settings of a signed-in user's client. */
export const APP_CONFIG = (env?: string) =>
  selectEnvValue(
    { PROD: productionSignedIn, PRE_PROD: productionSignedIn, RELEASE: productionSignedIn, STAGE: stagingSignedIn },
    env,
  );

export const APP_CONFIG_GUEST = (env?: string) =>
  selectEnvValue(
    { PROD: productionGuest, PRE_PROD: productionGuest, RELEASE: productionGuest, STAGE: stagingGuest },
    env,
  );
