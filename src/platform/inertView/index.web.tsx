import { View, type ViewProps } from 'react-native';
import type { InertViewProps } from './types';

/** Uses `inert`, because the Tab key still reaches content with `aria-hidden`. */
export const InertView = ({ isInert, ...view }: InertViewProps) => (
  <View {...({ ...view, inert: isInert } as ViewProps)} />
);
