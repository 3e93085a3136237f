/*
 * Passes the gradient to the browser as the CSS property `backgroundImage`.
 */
import type { ViewStyle } from 'react-native';
import type { LinearGradientStyle } from './types';

export const linearGradient: LinearGradientStyle = (gradient) =>
  ({ backgroundImage: `linear-gradient(${gradient})` }) as ViewStyle;
