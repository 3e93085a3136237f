import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { isIos } from '../os';
import { sharedSetting } from './sharedSetting';
import type { Accessibility, GetTestProps } from './types';

export type { GetTestProps, TestProps } from './types';

export const useScreenReader: Accessibility['useScreenReader'] = sharedSetting((onChange) => {
  AccessibilityInfo.addEventListener('screenReaderChanged', onChange);
  AccessibilityInfo.isScreenReaderEnabled().then(onChange, () => {});
});

export const useReducedMotion: Accessibility['useReducedMotion'] = sharedSetting((onChange) => {
  AccessibilityInfo.addEventListener('reduceMotionChanged', onChange);
  AccessibilityInfo.isReduceMotionEnabled().then(onChange, () => {});
});

export const useRecommendedTimeout: Accessibility['useRecommendedTimeout'] = (timeoutMs) => {
  const [longerMs, setLongerMs] = useState(0);
  useEffect(() => {
    AccessibilityInfo.getRecommendedTimeoutMillis(timeoutMs).then(
      (recommendedMs) => recommendedMs > timeoutMs && setLongerMs(recommendedMs),
      () => {},
    );
  }, [timeoutMs]);
  return Math.max(timeoutMs, longerMs);
};

const named: GetTestProps = (testID, spokenName) => ({ testID, accessibilityLabel: spokenName });
const testIdProps: GetTestProps = (testID, spokenName) => ({ testID, accessibilityLabel: testID ?? spokenName });

export const useTestProps: Accessibility['useTestProps'] = () => (useScreenReader() ? named : testIdProps);

export const useAnnouncement: Accessibility['useAnnouncement'] = (text, role = 'alert') => {
  useEffect(() => {
    // With `queue`, VoiceOver announces the text once it has finished speaking. Without it, the speech that follows a
    // press on an iPhone would cut off the announcement.
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
  return { role: text ? role : undefined };
};

/** After this time, a change that was made just before the call is on the screen. */
const CHANGE_MS = 100;

export const moveReaderFocus: Accessibility['moveReaderFocus'] = (element) => {
  if (element) setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(element, 'focus'), CHANGE_MS);
};

export const toggled: Accessibility['toggled'] = (isOn) => ({ role: 'switch', 'aria-checked': isOn });

/** Android announces radio buttons in the viewer's language. On iOS, React Native would do it in English. */
export const option: Accessibility['option'] = (isChosen) =>
  isIos() ? { role: 'option', 'aria-selected': isChosen } : { role: 'radio', 'aria-checked': isChosen };

export const current: Accessibility['current'] = (isCurrent) => ({ 'aria-selected': isCurrent });
