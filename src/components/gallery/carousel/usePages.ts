import { useCallback, useEffect, useMemo, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { cancelAnimation, Easing, useAnimatedReaction, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import { SWIPE_START } from '../gallerySizes';
import { stepOfSwipe, withinRound } from './pageRules';

const turning = { duration: 500, easing: Easing.out(Easing.poly(4)) };

interface PagesOptions {
  count: number;
  pageWidth: number;
  /** How long a page stays before the next one comes by itself; nothing where none does. */
  turnsAfterMs?: number;
  /** A page has come to rest in the window. */
  onRest: (index: number) => void;
}

/** Turns pages round and round: by a swipe, when asked to, and by themselves. All movement is the UI thread's. */
export function usePages({ count, pageWidth, turnsAfterMs, onRest }: PagesOptions) {
  /** In pages, with fractions; beyond the last one while the first one comes after it. */
  const position = useSharedValue(0);
  const goal = useSharedValue(0);
  const swipeStart = useSharedValue(0);
  /** Counts the movements as they begin. */
  const moves = useSharedValue(0);
  const [current, setCurrent] = useState(0);
  const [nearest, setNearest] = useState(0);
  /** The movement that the page rests from. */
  const [restedFrom, setRestedFrom] = useState(0);

  const rest = useLatestFunction((index: number, move: number) => {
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
        // A new round begins: pages may be added behind the last one.
        goal.value = withinRound(goal.value, count);
        position.value = goal.value;
        scheduleOnRN(rest, goal.value, moves.value);
      });
    },
    [count, goal, position, moves],
  );

  const turn = (pages: number) => {
    if (count > 1) scheduleOnUI(glide, pages);
  };
  const turnToFirst = useLatestFunction(() =>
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
    if (!turnsAfterMs || count < 2) return;
    const turnByItself = () => {
      'worklet';
      // Whatever has moved since ends in a rest of its own, and the wait begins anew there.
      if (moves.value === restedFrom) glide(1);
    };
    const timer = setTimeout(() => scheduleOnUI(turnByItself), turnsAfterMs);
    return () => clearTimeout(timer);
  }, [turnsAfterMs, restedFrom, count, glide, moves]);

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
          glide(stepOfSwipe(-translationX / pageWidth, -velocityX));
        }),
    [count, pageWidth, position, swipeStart, moves, glide],
  );

  return {
    position,
    // There may be fewer pages than a moment ago.
    current: withinRound(current, count),
    nearest: withinRound(nearest, count),
    swipe,
    turn,
    turnToFirst,
  };
}
