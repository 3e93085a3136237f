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

let region: HTMLElement | undefined;

/** Only a change within an element that stands there already is read aloud. */
function liveRegion(): HTMLElement {
  if (region) return region;
  region = document.createElement('div');
  region.setAttribute('aria-live', 'polite');
  region.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  return region;
}

export const announce: Assistance['announce'] = (text) => {
  const element = liveRegion();
  element.textContent = '';
  setTimeout(() => (element.textContent = text), 100);
};

export const useAnnouncement: Assistance['useAnnouncement'] = (text, role = 'alert') => ({
  role: text ? role : undefined,
});
