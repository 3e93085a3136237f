import { View, type ViewProps } from 'react-native';
import { type GradientLine, gradientAlongLine } from './gradientAlongLine';
import { linearGradient } from './linearGradient';

/** A view with a gradient as its background, given by colours and their positions. */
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
