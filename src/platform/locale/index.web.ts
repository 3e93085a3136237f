import type { LocaleService } from './types';

export const { deviceLocale }: LocaleService = {
  deviceLocale: () => globalThis.navigator?.language?.replace('-', '_') || 'en_US',
};
