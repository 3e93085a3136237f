import { getLocales } from 'expo-localization';
import type { LocaleService } from './types';

export const { deviceLocale, markLanguage }: LocaleService = {
  deviceLocale() {
    const first = getLocales()[0];
    return first?.languageCode ? [first.languageCode, first.regionCode].filter(Boolean).join('_') : 'en_US';
  },
  // Phones read the client in their own language.
  markLanguage() {},
};
