import type { LocaleService } from './types';

export const { deviceLocale, markLanguage }: LocaleService = {
  deviceLocale: () => globalThis.navigator?.language?.replace('-', '_') || 'en_US',
  markLanguage(language) {
    const page = globalThis.document?.documentElement;
    if (page) page.lang = language;
  },
};
