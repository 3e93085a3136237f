import { View, type ViewProps } from 'react-native';
import { type GradientLine, gradientAlongLine } from './gradientAlongLine';
import { linearGradient } from './linearGradient';

/** A view filled with a gradient that is given as a table. */
export const GradientView = ({
  colors,
  locations,
  start,
  end,
  aspectRatio,
  style,
  ...view
}: GradientLine & ViewProps) => (
  <View {...view} style={[style, linearGradient(gradientAlongLine({ colors, locations, start, end, aspectRatio }))]} />
);
