/*
 * Passes the gradient to React Native's own, still experimental, background style.
 */
import type { LinearGradientStyle } from './types';

export const linearGradient: LinearGradientStyle = (gradient) => ({
  experimental_backgroundImage: `linear-gradient(${gradient})`,
});
