import { useTranslation } from 'react-i18next';
import { i18n, translate } from './translationSetup';

/** Returns `translate` for components, which then render again when the language changes. */
export function useTranslate(): typeof translate {
  useTranslation(undefined, { i18n });
  return translate;
}
