import { useSyncExternalStore } from 'react';
import { i18n, translate } from './translationSetup';

let changeCount = 0;
i18n.on('languageChanged', () => {
  changeCount++;
});

function subscribe(onChange: () => void) {
  i18n.on('languageChanged', onChange);
  return () => i18n.off('languageChanged', onChange);
}

/** Returns `translate` for components, which then render again when the language changes. */
export function useTranslate(): typeof translate {
  useSyncExternalStore(subscribe, () => changeCount);
  return translate;
}
