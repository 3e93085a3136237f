import { sharedSetting } from './sharedSetting';
import type { Assistance, Identify } from './types';

export type { Identify, Identity } from './types';

/**
 * On phones, the label is the test ID while no screen reader runs, because automated tests search for it. In browsers
 * they use `data-testid`, so the label is always the spoken name.
 */
const named: Identify = (testID, spokenName) => ({ testID, accessibilityLabel: spokenName });

export const useIdentify: Assistance['useIdentify'] = () => named;

export const useScreenReader: Assistance['useScreenReader'] = () => false;

export const useReducedMotion: Assistance['useReducedMotion'] = sharedSetting((onChange) => {
  const query = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');
  query?.addEventListener('change', ({ matches }) => onChange(matches));
  onChange(!!query?.matches);
});

export const useAnnouncement: Assistance['useAnnouncement'] = (text, role = 'alert') => ({
  role: text ? role : undefined,
});

/** A toggle button. React Native has no such role on phones, which use a switch instead. */
export const toggled: Assistance['toggled'] = (isOn) => ({ role: 'button', 'aria-pressed': isOn });
