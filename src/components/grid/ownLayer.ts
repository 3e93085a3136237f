import type { ViewStyle } from 'react-native';

/**
 * For views that move in every frame: browsers then move an image of the view, and paint only what is new in it. Phones
 * ignore this style.
 */
export const ownLayer = { willChange: 'transform' } as ViewStyle;
