import { getLocales } from 'expo-localization';
import type { LocaleService } from './types';

export const { deviceLocale, markLanguage }: LocaleService = {
  deviceLocale() {
    const first = getLocales()[0];
    return first?.languageCode ? [first.languageCode, first.regionCode].filter(Boolean).join('_') : 'en_US';
  },
  // Only browsers need this: on phones, screen readers use the phone's own language.
  markLanguage() {},
};
