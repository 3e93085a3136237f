import type { PropsWithChildren } from 'react';
import Animated from 'react-native-reanimated';

/** Fades in once, when it is first rendered. `duration` is in milliseconds. */
export const FadeInView = ({ children, duration = 500 }: PropsWithChildren<{ duration?: number }>) => (
  <Animated.View style={{ animationName: fadeIn, animationDuration: duration, animationFillMode: 'both' }}>
    {children}
  </Animated.View>
);

const fadeIn = { from: { opacity: 0 }, to: { opacity: 1 } };
