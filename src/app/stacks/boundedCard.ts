import type { ViewStyle } from 'react-native';

/**
 * Without this style, browsers let a long screen grow beyond the window, and its lower part can't be scrolled into
 * view.
 */
export const boundedCard: ViewStyle = { flex: 1, overflow: 'hidden' };
