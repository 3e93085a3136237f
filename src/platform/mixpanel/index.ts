import { CollectedMixpanel } from './CollectedMixpanel';
import { ServiceMixpanel } from './ServiceMixpanel';
import type { Mixpanel } from './types';

export type { Mixpanel, MixpanelPeople, MixpanelProperties } from './types';

export const createMixpanel = (key: string): Mixpanel => (key ? new ServiceMixpanel(key) : new CollectedMixpanel());
