import { useMemo, useRef } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { isAndroid } from 'src/platform/os';
import { useLatest } from 'src/platform/react/useLatest';

/**
 * In points. A movement that is shorter than this is no swipe. If it is very short, it counts as a tap, see `useTap`.
 */
const MIN_SWIPE_DISTANCE = 50;
/**
 * In points. On Android, a swipe from the edge means "back". While the system's bars are hidden, the first such swipe only
 * shows them, and the client gets it, too. It must not change the channel.
 */
const BACK_GESTURE_WIDTH = 32;

/**
 * Recognises horizontal swipes over the picture. `onSwipe` gets 1 for a swipe to the left and -1 for a swipe to
 * the right. A swipe is recognised by its length and not by its speed, because browsers measure the speed too roughly.
 */
export function useSwipe(isEnabled: boolean, onSwipe: (step: 1 | -1) => void) {
  const latest = useLatest(onSwipe);
  // The gesture's own `translationX` only counts from where the swipe was recognised.
  const startX = useRef(0);
  return useMemo(
    () =>
      Gesture.Pan()
        .enabled(isEnabled)
        // With two fingers, people try to enlarge the picture. On Android, that would often count as a swipe.
        .maxPointers(1)
        // This only concerns where a swipe begins. It may end at the edge.
        .hitSlop({ horizontal: isAndroid() ? -BACK_GESTURE_WIDTH : 0 })
        .activeOffsetX([-MIN_SWIPE_DISTANCE, MIN_SWIPE_DISTANCE])
        .failOffsetY([-MIN_SWIPE_DISTANCE, MIN_SWIPE_DISTANCE])
        .runOnJS(true)
        .onBegin(({ absoluteX }) => {
          startX.current = absoluteX;
        })
        .onEnd(({ absoluteX }, isComplete) => {
          const distance = absoluteX - startX.current;
          if (isComplete && Math.abs(distance) >= MIN_SWIPE_DISTANCE) latest.current(distance < 0 ? 1 : -1);
        }),
    [isEnabled],
  );
}
