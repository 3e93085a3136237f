import type { ViewStyle } from 'react-native';

/**
 * Returns a style with this gradient as the background. `gradient` is the text inside a `linear-gradient()` of CSS,
 * such as `200deg, #000 0%, #0000 40%`. This is not a component, because a gradient component has to measure its size
 * first, which slows down a long row of tiles.
 */
export type LinearGradientStyle = (gradient: string) => ViewStyle;
