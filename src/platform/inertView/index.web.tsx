import { View, type ViewProps } from 'react-native';
import type { InertViewProps } from './types';

/** `aria-hidden` would leave the content within reach of the Tab key. */
export const InertView = ({ isInert, ...view }: InertViewProps) => (
  <View {...({ ...view, inert: isInert } as ViewProps)} />
);
