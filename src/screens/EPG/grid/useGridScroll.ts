import { useCallback, useEffect, useRef } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';
import { Easing, ReduceMotion, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { type ScrollKey, useScrollInput } from 'src/platform/scrollInput';
import { clampOffset, offsetToReveal } from './gridRules';
import { usePanToScroll } from './usePanToScroll';

interface Size {
  width: number;
  height: number;
}

interface GridScrollOptions {
  content: Size;
  /** The width of the fixed column and the height of the fixed bar at the edges of the grid. */
  frame: { left: number; top: number };
  decelerationRate: number;
  /** How far an arrow key scrolls. */
  keyStep: Size;
  isHorizontalEnabled?: boolean;
  isVerticalEnabled?: boolean;
}

interface Place {
  x?: number;
  y?: number;
}

export type GridScroll = ReturnType<typeof useGridScroll>;

const animationOf = (duration: number) => ({
  duration,
  easing: Easing.out(Easing.quad),
  reduceMotion: ReduceMotion.System,
});
const toTarget = animationOf(400);
const toNotch = animationOf(120);
/**
 * Wheel events of at least this many points come from a mouse wheel, and their steps are animated. A touchpad sends
 * many smaller steps, which need no animation.
 */
const NOTCH = 50;

/**
 * The scroll position of a grid that moves both ways at once: by touch, mouse, wheel and keyboard. It is kept on the UI
 * thread. Everything that is positioned by `x` and `y` moves in the same frame, without waiting for JavaScript.
 */
export function useGridScroll(options: GridScrollOptions) {
  const { content, frame, decelerationRate, keyStep, isHorizontalEnabled = true, isVerticalEnabled = true } = options;
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const width = useSharedValue(0);
  const height = useSharedValue(0);
  const view = useRef<View>(null);
  // A copy of `width` and `height` for calculations in JavaScript. Right after a shared value was set, JavaScript still
  // reads its old value.
  const size = useRef<Size>({ width: 0, height: 0 });
  const wheel = useRef({ x: 0, y: 0, endsAtMs: 0 });

  const move = (value: SharedValue<number>, target: number, animation: typeof toTarget | null) => {
    value.value = animation ? withTiming(target, animation) : target;
  };
  const limited = (place: Place) => ({
    x: clampOffset(place.x ?? 0, content.width, size.current.width),
    y: clampOffset(place.y ?? 0, content.height, size.current.height),
  });

  function animateTo(place: Place, animation: typeof toTarget | null) {
    const target = limited(place);
    if (place.x !== undefined) move(x, target.x, animation);
    if (place.y !== undefined) move(y, target.y, animation);
    return target;
  }

  /**
   * Scrolls to a position. Returns the position where the grid will stop, which may be nearer, because the grid can't
   * scroll beyond its content.
   */
  const scrollTo = (place: Place, isAnimated = true) => animateTo(place, isAnimated ? toTarget : null);

  const { width: contentWidth, height: contentHeight } = content;
  /**
   * Makes a cell visible that has received the focus. With a keyboard, the focus can move to a cell outside the view.
   */
  const reveal = useCallback(
    (cell: Size & { x: number; y: number }) => {
      const { width: viewWidth, height: viewHeight } = size.current;
      x.value = clampOffset(offsetToReveal(x.value, viewWidth, cell.x, cell.width), contentWidth, viewWidth);
      y.value = clampOffset(offsetToReveal(y.value, viewHeight, cell.y, cell.height), contentHeight, viewHeight);
    },
    [x, y, contentWidth, contentHeight],
  );

  /**
   * Scrolls back from a position beyond the end of the content. It sets a value only if that value changes, because
   * setting it stops an animation.
   */
  const returnToContent = useCallback(() => {
    const { width: viewWidth, height: viewHeight } = size.current;
    const last = {
      x: clampOffset(x.value, contentWidth, viewWidth),
      y: clampOffset(y.value, contentHeight, viewHeight),
    };
    if (last.x !== x.value) x.value = last.x;
    if (last.y !== y.value) y.value = last.y;
  }, [x, y, contentWidth, contentHeight]);
  // The content may have become smaller, for example after a change of the channels.
  useEffect(returnToContent, [returnToContent]);

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // In a browser, the grid has no size while another page covers it. When the viewer returns, a cell gets the focus
    // before the grid is measured again, and `reveal` needs the size then.
    if (!layout.width) return;
    size.current = layout;
    width.value = layout.width;
    height.value = layout.height;
    returnToContent();
  }

  useScrollInput(view, {
    onWheel(byX, byY) {
      const isNotch = Math.max(Math.abs(byX), Math.abs(byY)) >= NOTCH;
      const from = Date.now() < wheel.current.endsAtMs ? wheel.current : { x: x.value, y: y.value };
      const target = limited({ x: from.x + byX, y: from.y + byY });
      wheel.current = { ...target, endsAtMs: isNotch ? Date.now() + toNotch.duration : 0 };
      animateTo({ ...(byX !== 0 && { x: target.x }), ...(byY !== 0 && { y: target.y }) }, isNotch ? toNotch : null);
    },
    onKey(key) {
      const places: Record<ScrollKey, Place> = {
        left: { x: x.value - keyStep.width },
        right: { x: x.value + keyStep.width },
        up: { y: y.value - keyStep.height },
        down: { y: y.value + keyStep.height },
        pageUp: { y: y.value - size.current.height },
        pageDown: { y: y.value + size.current.height },
        start: { x: 0 },
        end: { x: content.width },
      };
      animateTo(places[key], toNotch);
    },
  });

  const gesture = usePanToScroll({
    x,
    y,
    width,
    height,
    contentWidth: content.width,
    contentHeight: content.height,
    frameLeft: frame.left,
    frameTop: frame.top,
    decelerationRate,
    isHorizontalEnabled,
    isVerticalEnabled,
  });

  return { x, y, width, height, size, view, gesture, onLayout, scrollTo, reveal };
}
