import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The widths of the two parts of an edge, in points. The hidden part is the outer one. */
interface FadedEdge {
  /** Here the content is invisible. */
  hidden: number;
  /** Here the content fades from invisible to fully visible. */
  fade: number;
}

/** Fades out its content at the left and right edges, on any background. */
export interface FadedEdgesProps {
  left: FadedEdge;
  right: FadedEdge;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
