import { CollectedMixpanel } from './CollectedMixpanel';
import { ServiceMixpanel } from './ServiceMixpanel';
import type { Mixpanel } from './types';

export type { Mixpanel, MixpanelPeople, MixpanelProperties } from './types';

/** What stands in the settings of a build that was given no key of the service. */
const isDemoKey = (key: string) => !key || key.startsWith('demo-');

export const createMixpanel = (key: string): Mixpanel =>
  isDemoKey(key) ? new CollectedMixpanel() : new ServiceMixpanel(key);
