import type { ViewStyle } from 'react-native';

/**
 * A style for views that move in every frame. With it, browsers move an image of the view and paint only what is new in
 * the view. Phones ignore this style.
 */
export const compositorLayer = { willChange: 'transform' } as ViewStyle;
