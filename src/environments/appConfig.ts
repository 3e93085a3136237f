import { productionGuest, productionSignedIn, stagingGuest, stagingSignedIn } from './appSettings';
import { productionOrStaging } from './selectEnvValue';

/** Returns the settings for the behaviour of a signed-in user's client. */
export const APP_CONFIG = productionOrStaging(productionSignedIn, stagingSignedIn);
export const APP_CONFIG_GUEST = productionOrStaging(productionGuest, stagingGuest);
