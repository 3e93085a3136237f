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
    // Queued, so that VoiceOver first finishes what it is saying. After a press on an iPhone, it would otherwise cut
    // off the announcement.
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
  return { role: text ? role : undefined };
};

export const toggled: Assistance['toggled'] = (isOn) => ({ role: 'switch', 'aria-checked': isOn });
