import { CollectedMixpanel } from './CollectedMixpanel';
import type { Mixpanel } from './types';

export type { Mixpanel, MixpanelPeople, MixpanelProperties } from './types';

export const createMixpanel = (_key: string): Mixpanel => new CollectedMixpanel();
