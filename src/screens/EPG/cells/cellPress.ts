import type { GestureResponderEvent } from 'react-native';
import { keyboardFocus } from 'src/platform/keyboardFocus';

/**
 * Returns the props with which an element of the grid is pressed. VoiceOver would touch the middle of the element, but
 * the middle of a long programme can lie outside the screen, and that of the last row under the tab bar. So VoiceOver
 * calls the handler directly.
 */
export function cellPress(handler: (event: GestureResponderEvent) => void) {
  const onPress = keyboardFocus.trackPress(handler);
  return { onPress, onAccessibilityTap: onPress as () => void };
}
