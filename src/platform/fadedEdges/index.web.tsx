import { View, type ViewStyle } from 'react-native';
import type { FadedEdgesProps } from './types';

export function FadedEdges({ left, right, style, children }: FadedEdgesProps) {
  const stops = [
    `transparent ${left.hidden}px`,
    `black ${left.hidden + left.fade}px`,
    `black calc(100% - ${right.hidden + right.fade}px)`,
    `transparent calc(100% - ${right.hidden}px)`,
  ];
  const mask = { maskImage: `linear-gradient(to right, ${stops.join(', ')})` } as ViewStyle;
  return <View style={[style, mask]}>{children}</View>;
}
