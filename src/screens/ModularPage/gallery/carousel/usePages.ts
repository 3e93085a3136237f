import { useCallback, useEffect, useMemo, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { cancelAnimation, Easing, useAnimatedReaction, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { SWIPE_START } from 'src/components/gallery/gallerySizes';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { getSwipeStep, wrapPosition } from './pageRules';

const turning = { duration: 500, easing: Easing.out(Easing.poly(4)) };

interface PagesOptions {
  count: number;
  pageWidth: number;
  /**
   * How long a page stays before the next one appears, in milliseconds. Undefined if the gallery doesn't turn by
   * itself.
   */
  autoplayIntervalMs?: number;
  /** Called when the gallery has stopped moving, with the index of the visible page. */
  onRest: (index: number) => void;
}

/**
 * Turns the pages in an endless circle: by a swipe, on request or by themselves. All movement runs on the UI thread.
 */
export function usePages({ count, pageWidth, autoplayIntervalMs, onRest }: PagesOptions) {
  /**
   * The gallery's position in pages, with fractions. It is beyond the last page while the gallery moves from the last
   * page to the first.
   */
  const position = useSharedValue(0);
  const goal = useSharedValue(0);
  const swipeStart = useSharedValue(0);
  /** The number of movements that have begun. */
  const moves = useSharedValue(0);
  const [current, setCurrent] = useState(0);
  const [nearest, setNearest] = useState(0);
  /** The number of the last movement that has ended. */
  const [restedFrom, setRestedFrom] = useState(0);

  const rest = useStableCallback((index: number, move: number) => {
    setCurrent(index);
    setRestedFrom(move);
    onRest(index);
  });

  const glide = useCallback(
    (pages: number) => {
      'worklet';
      moves.value += 1;
      goal.value += pages;
      position.value = withTiming(goal.value, turning, (hasArrived) => {
        'worklet';
        if (!hasArrived) return;
        // After the last page, the position continues: with three pages, position 3 is the first page again. If a
        // fourth page loaded then, position 3 would suddenly mean that page. So position 3 becomes 0 here, which always
        // means the first page.
        goal.value = wrapPosition(goal.value, count);
        position.value = goal.value;
        scheduleOnRN(rest, goal.value, moves.value);
      });
    },
    [count, goal, position, moves],
  );

  const turn = (pages: number) => {
    if (count > 1) scheduleOnUI(glide, pages);
  };
  const turnToFirst = useStableCallback(() =>
    scheduleOnUI(() => {
      'worklet';
      glide(-goal.value);
    }),
  );

  useAnimatedReaction(
    () => Math.round(position.value),
    (next, last) => {
      if (last !== null && next !== last) scheduleOnRN(setNearest, next);
    },
  );

  useEffect(() => {
    if (!autoplayIntervalMs || count < 2) return;
    const autoplay = () => {
      'worklet';
      // If another movement has begun in the meantime, the page doesn't turn now. The full time starts again when that
      // movement ends.
      if (moves.value === restedFrom) glide(1);
    };
    const timer = setTimeout(() => scheduleOnUI(autoplay), autoplayIntervalMs);
    return () => clearTimeout(timer);
  }, [autoplayIntervalMs, restedFrom, count, glide, moves]);

  const swipe = useMemo(
    () =>
      Gesture.Pan()
        .enabled(count > 1)
        .activeOffsetX([-SWIPE_START, SWIPE_START])
        .onStart(() => {
          cancelAnimation(position);
          moves.value += 1;
          swipeStart.value = position.value;
        })
        .onUpdate(({ translationX }) => {
          position.value = swipeStart.value - translationX / pageWidth;
        })
        .onEnd(({ translationX, velocityX }) => {
          glide(getSwipeStep(-translationX / pageWidth, -velocityX));
        }),
    [count, pageWidth, position, swipeStart, moves, glide],
  );

  return {
    position,
    // After a refresh there may be fewer pages than before, so the old index may be too high.
    current: wrapPosition(current, count),
    nearest: wrapPosition(nearest, count),
    swipe,
    turn,
    turnToFirst,
  };
}
