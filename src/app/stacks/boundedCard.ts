import type { ViewStyle } from 'react-native';

/** In browsers the stack lets a long screen grow past the window, where nothing scrolls, instead of scrolling itself. */
export const boundedCard: ViewStyle = { flex: 1, overflow: 'hidden' };
