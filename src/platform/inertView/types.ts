import type { ViewProps } from 'react-native';

/** While the view is inert, its content is visible, but touches, keys and screen readers don't reach it. */
export interface InertViewProps extends Omit<ViewProps, 'pointerEvents' | 'aria-hidden'> {
  isInert: boolean;
}
