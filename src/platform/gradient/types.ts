import type { ViewStyle } from 'react-native';

/**
 * The style of a view with this gradient behind its content: `200deg, #000 0%, #0000 40%`, as inside a `linear-gradient()`
 * of CSS. Unlike a gradient component it needs no measuring, which a long row of tiles would feel.
 */
export type LinearGradientStyle = (gradient: string) => ViewStyle;
