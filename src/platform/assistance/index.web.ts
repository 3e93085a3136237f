import { sharedSetting } from './sharedSetting';
import type { Assistance, Identify } from './types';

export type { Identify, Identity } from './types';

/** Automated tests have an attribute of their own in browsers, so the label is free for the spoken name. */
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

/** A button that stays pressed, which phones do not know. */
export const toggled: Assistance['toggled'] = (isOn) => ({ role: 'button', 'aria-pressed': isOn });
