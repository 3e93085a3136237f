import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** In points, from the edge inwards. */
interface FadedEdge {
  /** Shows nothing. */
  hidden: number;
  /** From nothing to the whole content. */
  fade: number;
}

/** Lets its content run out at both sides, whatever lies behind it. */
export interface FadedEdgesProps {
  left: FadedEdge;
  right: FadedEdge;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
