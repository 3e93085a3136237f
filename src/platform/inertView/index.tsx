/*
 * While `isInert` is true, screen readers skip the content and touches pass through it.
 */
import { View } from 'react-native';
import type { InertViewProps } from './types';

export const InertView = ({ isInert, ...view }: InertViewProps) => (
  <View {...view} aria-hidden={isInert} pointerEvents={isInert ? 'none' : 'auto'} />
);
