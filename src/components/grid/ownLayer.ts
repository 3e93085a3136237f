import type { ViewStyle } from 'react-native';

/** For what moves in every frame: browsers then move a finished picture and paint only what is new. Phones ignore it. */
export const ownLayer = { willChange: 'transform' } as ViewStyle;
