import { useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useLatest } from 'src/platform/react/useLatest';

/** A shorter movement is a tap with an unsteady finger. */
const SHORTEST = 50;

/**
 * Recognises horizontal swipes over the whole picture: 1 to the left, -1 to the right. Their length decides and not
 * their speed, because browsers measure the speed too roughly.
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
