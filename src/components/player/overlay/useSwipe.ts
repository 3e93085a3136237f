import { useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useLatest } from 'src/platform/react/useLatest';

/** Less is a tap of an unsteady finger. */
const SHORTEST = 50;

/**
 * Flings of the whole picture aside: 1 to the left, -1 to the right. They are told by the way, not by the speed: browsers
 * measure that too roughly to rely on.
 */
export function useSwipe(isEnabled: boolean, onSwipe: (step: 1 | -1) => void) {
  const latest = useLatest(onSwipe);
  return useMemo(
    () =>
      Gesture.Pan()
        .enabled(isEnabled)
        .activeOffsetX([-SHORTEST, SHORTEST])
        .failOffsetY([-SHORTEST, SHORTEST])
        .runOnJS(true)
        .onEnd(({ translationX }, isComplete) => {
          if (isComplete && Math.abs(translationX) >= SHORTEST) latest.current(translationX < 0 ? 1 : -1);
        }),
    [isEnabled],
  );
}
