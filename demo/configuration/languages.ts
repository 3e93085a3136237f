import type { LanguageCode } from '../operator/types';

export const languageNames: Record<LanguageCode, string> = {
  en: 'English',
  no: 'Norsk',
  sv: 'Svenska',
  da: 'Dansk',
  fi: 'Suomi',
};
