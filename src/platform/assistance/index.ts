import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { sharedSetting } from './sharedSetting';
import type { Assistance, Identify } from './types';

export type { Identify, Identity } from './types';

export const useScreenReader: Assistance['useScreenReader'] = sharedSetting((onChange) => {
  AccessibilityInfo.addEventListener('screenReaderChanged', onChange);
  AccessibilityInfo.isScreenReaderEnabled().then(onChange, () => {});
});

export const useReducedMotion: Assistance['useReducedMotion'] = sharedSetting((onChange) => {
  AccessibilityInfo.addEventListener('reduceMotionChanged', onChange);
  AccessibilityInfo.isReduceMotionEnabled().then(onChange, () => {});
});

const named: Identify = (testID, spokenName) => ({ testID, accessibilityLabel: spokenName });
const identified: Identify = (testID, spokenName) => ({ testID, accessibilityLabel: testID ?? spokenName });

export const useIdentify: Assistance['useIdentify'] = () => (useScreenReader() ? named : identified);

export const useAnnouncement: Assistance['useAnnouncement'] = (text, role = 'alert') => {
  useEffect(() => {
    // With `queue`, VoiceOver announces the text once it has finished speaking. Without it, the speech that follows a
    // press on an iPhone would cut off the announcement.
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
  return { role: text ? role : undefined };
};

export const toggled: Assistance['toggled'] = (isOn) => ({ role: 'switch', 'aria-checked': isOn });
