import type { ViewProps } from 'react-native';

/** While it is inert its content is seen, but no press, key or screen reader reaches it. */
export interface InertViewProps extends Omit<ViewProps, 'pointerEvents' | 'aria-hidden'> {
  isInert: boolean;
}
