import { getLocales } from 'expo-localization';
import type { LocaleService } from './types';

export const { deviceLocale }: LocaleService = {
  deviceLocale() {
    const first = getLocales()[0];
    return first?.languageCode ? [first.languageCode, first.regionCode].filter(Boolean).join('_') : 'en_US';
  },
};
