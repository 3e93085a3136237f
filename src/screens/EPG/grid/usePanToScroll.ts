import { useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { cancelAnimation, type SharedValue, useSharedValue, withDecay } from 'react-native-reanimated';
import { clampOffset, type DragAxis, dragAxis } from './gridRules';

interface PanOptions {
  x: SharedValue<number>;
  y: SharedValue<number>;
  width: SharedValue<number>;
  height: SharedValue<number>;
  contentWidth: number;
  contentHeight: number;
  /** The width of the fixed column at the left edge of the grid. A drag that begins there only scrolls up and down. */
  frameLeft: number;
  /** The height of the fixed bar at the top of the grid. A drag that begins there only scrolls sideways. */
  frameTop: number;
  decelerationRate: number;
  isHorizontalEnabled: boolean;
  isVerticalEnabled: boolean;
}

/** Scrolls the grid when it is dragged or flung. This runs entirely on the UI thread. */
export function usePanToScroll(options: PanOptions) {
  const { x, y, width, height, contentWidth, contentHeight, frameLeft, frameTop, decelerationRate } = options;
  const { isHorizontalEnabled, isVerticalEnabled } = options;
  const axis = useSharedValue<DragAxis>('both');

  return useMemo(() => {
    const movesX = () => {
      'worklet';
      return isHorizontalEnabled && axis.value !== 'y';
    };
    const movesY = () => {
      'worklet';
      return isVerticalEnabled && axis.value !== 'x';
    };
    const fling = (velocity: number, contentLength: number, viewLength: number) => {
      'worklet';
      const clamp: [number, number] = [0, Math.max(contentLength - viewLength, 0)];
      return withDecay({ velocity: -velocity, deceleration: decelerationRate, clamp });
    };
    return Gesture.Pan()
      .onBegin(() => {
        // Touching the grid stops it if it is still moving.
        cancelAnimation(x);
        cancelAnimation(y);
      })
      .onStart((event) => {
        const isOnBar = event.y - event.translationY < frameTop;
        const isOnColumn = event.x - event.translationX < frameLeft;
        const dragged = dragAxis(event.translationX, event.translationY);
        axis.value = isOnBar ? 'x' : isOnColumn ? 'y' : dragged;
      })
      .onChange((event) => {
        if (movesX()) x.value = clampOffset(x.value - event.changeX, contentWidth, width.value);
        if (movesY()) y.value = clampOffset(y.value - event.changeY, contentHeight, height.value);
      })
      .onEnd((event) => {
        if (movesX()) x.value = fling(event.velocityX, contentWidth, width.value);
        if (movesY()) y.value = fling(event.velocityY, contentHeight, height.value);
      });
  }, [
    x,
    y,
    width,
    height,
    axis,
    contentWidth,
    contentHeight,
    frameLeft,
    frameTop,
    decelerationRate,
    isHorizontalEnabled,
    isVerticalEnabled,
  ]);
}
