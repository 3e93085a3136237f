import { sharedSetting } from './sharedSetting';
import type { Accessibility, GetTestProps } from './types';

export type { GetTestProps, TestProps } from './types';

/**
 * On phones, the label is the test ID while no screen reader runs, because automated tests search for it. In browsers
 * they use `data-testid`, so the label is always the spoken name.
 */
const named: GetTestProps = (testID, spokenName) => ({ testID, accessibilityLabel: spokenName });

export const useTestProps: Accessibility['useTestProps'] = () => named;

export const useScreenReader: Accessibility['useScreenReader'] = () => false;

export const useRecommendedTimeout: Accessibility['useRecommendedTimeout'] = (timeoutMs) => timeoutMs;

export const useReducedMotion: Accessibility['useReducedMotion'] = sharedSetting((onChange) => {
  const query = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');
  query?.addEventListener('change', ({ matches }) => onChange(matches));
  onChange(!!query?.matches);
});

export const useAnnouncement: Accessibility['useAnnouncement'] = (text, role = 'alert') => ({
  role: text ? role : undefined,
});

export const moveReaderFocus: Accessibility['moveReaderFocus'] = () => {};

/** A toggle button. React Native has no such role on phones, which use a switch instead. */
export const toggled: Accessibility['toggled'] = (isOn) => ({ role: 'button', 'aria-pressed': isOn });

/** A radio button. In browsers, an option must be in a list box, and React Native has no such role. */
export const option: Accessibility['option'] = (isChosen) => ({ role: 'radio', 'aria-checked': isChosen });

/** Browsers ignore `aria-selected` on buttons. */
export const current = (isCurrent: boolean) => ({ 'aria-current': isCurrent });
