import { useTranslation } from 'react-i18next';
import { i18n, translate } from './translationSetup';

/** The lookup for components: they draw again when the language changes. */
export function useTranslate(): typeof translate {
  useTranslation(undefined, { i18n });
  return translate;
}
