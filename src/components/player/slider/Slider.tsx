import { memo, useContext, useEffect, useMemo } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useTestProps } from 'src/platform/accessibility';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { SeekPreview } from './createSeekPreview';
import { SeekThumbnail } from './SeekThumbnail';
import { SliderFrame } from './SliderFrame';
import { SwipeGestureContext } from './SwipeGestureContext';
import { clampToBand, positionOfValue, valueAtPosition } from './sliderTrack';

interface SliderProps {
  style?: StyleProp<ViewStyle>;
  width?: number;
  trackSize?: number;
  thumbRadius?: number;
  hitSlop?: number;
  /** How much the dot grows while the user touches it. */
  touchScale?: number;
  thumbTintColor?: string;
  lowerTrackColor?: string;
  upperTrackColor?: string;
  timeShiftTrackColor?: string;
  min?: number;
  max?: number;
  step?: number;
  disabled?: boolean;
  /** Whether a tap on the track does nothing. Drags still move the thumb. */
  ignoresTaps?: boolean;
  /**
   * Pass false while the slider is hidden with `display: 'none'`. iOS has no views for hidden elements, and a gesture
   * that doesn't find its view within a few seconds never works. So the track and the thumb are only mounted while they
   * are visible.
   */
  isShown?: boolean;
  /** Whether the thumb follows the value; a drag moves it in any case. */
  shouldMoveThumb?: boolean;
  value?: number;
  /** The text that a screen reader reads for the value. Without it, the value is read as a percentage. */
  valueText?: SharedValue<string>;
  sliderWidth?: number;
  animatedValue?: SharedValue<number>;
  animatedSliderWidth?: SharedValue<number>;
  /**
   * The user can seek only in the middle part of the track. These are the lengths of the parts to the left and right of
   * it.
   */
  animatedLeftPadding?: SharedValue<number>;
  animatedRightPadding?: SharedValue<number>;
  onStart?: () => void;
  onChange?: (value: number) => void;
  onConfirm?: (value: number) => void;
  /** Called when a key or a screen reader moves the slider. Without this function, the slider moves by one `step`. */
  onStep?: (direction: 1 | -1) => void;
  /** The thumbnails above the thumb during a drag. */
  preview?: SeekPreview;
  /** The slider's name for screen readers. */
  name?: string;
  testID?: string;
  testIDThumnail?: string;
}

const RESTING_SCALE = 2;
/** In points. A shorter movement isn't a drag, but a tap with an unsteady finger. */
const MIN_DRAG_DISTANCE = 5;
/** In points. The same beside the thumb, where a slanted pull upwards must not count as a drag. */
const MIN_TRACK_DRAG_DISTANCE = 10;
/** In points. A movement up or down that is longer isn't meant for the slider. It may open the guide below. */
const MAX_DRIFT = 20;
/** Longer than anybody's finger rests on the track. */
const MAX_PRESS_MS = 60_000;
const SPRING_CONFIG = { damping: 30, stiffness: 300, overshootClamping: true };

/**
 * The progress bar. The shared values move the thumb without a new render. Always pass the same callbacks, so that the
 * slider doesn't render again together with the controls.
 */
export const Slider = memo(function Slider({
  style,
  width,
  trackSize = 4,
  thumbRadius = 4,
  hitSlop = 16,
  touchScale = 3.2,
  thumbTintColor = 'white',
  lowerTrackColor = '#448aff',
  upperTrackColor = '#616161',
  timeShiftTrackColor = '#616161',
  min = 0,
  max = 100,
  step = 1,
  disabled = false,
  ignoresTaps = false,
  isShown = true,
  shouldMoveThumb = true,
  value = 0,
  valueText,
  sliderWidth = 0,
  animatedValue,
  animatedSliderWidth,
  animatedLeftPadding,
  animatedRightPadding,
  onStart,
  onChange,
  onConfirm,
  onStep,
  preview,
  name,
  testID,
  testIDThumnail,
}: SliderProps) {
  const ownValue = useSharedValue(value);
  const ownWidth = useSharedValue(sliderWidth);
  const ownLeftInset = useSharedValue(0);
  const ownRightInset = useSharedValue(0);
  const current = animatedValue ?? ownValue;
  const trackWidth = animatedSliderWidth ?? ownWidth;
  const leftInset = animatedLeftPadding ?? ownLeftInset;
  const rightInset = animatedRightPadding ?? ownRightInset;

  const thumbX = useSharedValue(0);
  const scale = useSharedValue(RESTING_SCALE);
  const dragStartX = useSharedValue(0);
  const grabbedAtX = useSharedValue(0);
  const isDragged = useSharedValue(false);

  useAnimatedReaction(
    () => [current.value, trackWidth.value, leftInset.value, rightInset.value] as const,
    ([position, width, left, right], last) => {
      const isNew = !last || position !== last[0] || width !== last[1] || left !== last[2] || right !== last[3];
      // During a drag, the thumb follows the finger, which can be between two steps of the value.
      if (!isNew || !shouldMoveThumb || isDragged.value) return;
      thumbX.value = positionOfValue(position, { min, max, step, width, leftInset: left, rightInset: right });
    },
    [current, trackWidth, leftInset, rightInset, shouldMoveThumb, min, max, step],
  );

  const swipe = useContext(SwipeGestureContext);
  const { thumbGesture, trackGesture } = useMemo(() => {
    const track = () => {
      'worklet';
      return {
        min,
        max,
        step,
        width: trackWidth.value,
        leftInset: leftInset.value,
        rightInset: rightInset.value,
      };
    };
    const moveTo = (x: number) => {
      'worklet';
      thumbX.value = clampToBand(x, track());
      current.value = valueAtPosition(thumbX.value, track());
      if (onChange) scheduleOnRN(onChange, current.value);
    };
    const onDragMove = ({ absoluteX }: { absoluteX: number }) => {
      'worklet';
      const way = absoluteX - grabbedAtX.value;
      if (!isDragged.value) {
        if (Math.abs(way) < MIN_DRAG_DISTANCE) return;
        isDragged.value = true;
        if (onStart) scheduleOnRN(onStart);
      }
      moveTo(dragStartX.value + way);
    };
    const settle = () => {
      'worklet';
      isDragged.value = false;
      thumbX.value = withSpring(positionOfValue(current.value, track()), SPRING_CONFIG);
      if (onConfirm) scheduleOnRN(onConfirm, current.value);
    };
    /** `startOf` returns where the thumb is at the start of the drag. */
    const createDrag = (startOf: (touchX: number) => number) =>
      Gesture.Pan()
        .enabled(!disabled)
        .blocksExternalGesture(...(swipe ? [swipe] : []))
        .onBegin(({ x, absoluteX }) => {
          grabbedAtX.value = absoluteX;
          dragStartX.value = startOf(x);
        })
        .onStart(() => {
          scale.value = withSpring(touchScale, SPRING_CONFIG);
        })
        .onUpdate(onDragMove)
        .onEnd((end) => {
          // A busy device may report no movement between the start and the end of a drag, so the thumb also moves to
          // the end position.
          onDragMove(end);
          if (isDragged.value) settle();
        })
        .onFinalize(() => {
          isDragged.value = false;
          scale.value = withSpring(RESTING_SCALE, SPRING_CONFIG);
        });
    return {
      // The gesture begins with the first touch, although the thumb only moves after `MIN_DRAG_DISTANCE`. With a minimum
      // distance here, a quick drag would count as a swipe over the picture.
      thumbGesture: createDrag(() => {
        'worklet';
        return thumbX.value;
      }).minDistance(0),
      // Whoever misses the thumb can press the track or drag along it, and the thumb comes to the finger.
      trackGesture: Gesture.Race(
        createDrag((touchX) => {
          'worklet';
          return touchX;
        })
          .activeOffsetX([-MIN_TRACK_DRAG_DISTANCE, MIN_TRACK_DRAG_DISTANCE])
          .failOffsetY([-MAX_DRIFT, MAX_DRIFT]),
        Gesture.Tap()
          .enabled(!disabled && !ignoresTaps)
          .maxDuration(MAX_PRESS_MS)
          .maxDeltaY(MAX_DRIFT)
          .onEnd(({ x }) => {
            if (onStart) scheduleOnRN(onStart);
            moveTo(x);
            settle();
          }),
      ),
    };
  }, [
    disabled,
    ignoresTaps,
    min,
    max,
    step,
    touchScale,
    current,
    trackWidth,
    leftInset,
    rightInset,
    thumbX,
    scale,
    dragStartX,
    grabbedAtX,
    isDragged,
    swipe,
    onStart,
    onChange,
    onConfirm,
  ]);

  const endDrag = useStableCallback(() => {
    scale.value = RESTING_SCALE;
    if (!isDragged.value) return;
    isDragged.value = false;
    onConfirm?.(current.value);
  });
  // If the gesture is unmounted during a drag, it doesn't report the end of the drag. So the cleanup of this effect
  // ends the drag.
  useEffect(() => (isShown ? endDrag : undefined), [isShown]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.width) trackWidth.value = nativeEvent.layout.width;
  };

  const reachable = useAnimatedStyle(() => ({
    left: leftInset.value,
    width: Math.max(0, trackWidth.value - leftInset.value - rightInset.value),
  }));
  const played = useAnimatedStyle(() => ({
    left: leftInset.value,
    width: Math.max(0, thumbX.value - leftInset.value),
  }));
  const thumbPlace = useAnimatedStyle(() => ({ transform: [{ translateX: thumbX.value }] }));
  const dotSize = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  const testProps = useTestProps();
  const stepBy = (direction: 1 | -1) => {
    const next = Math.max(min, Math.min(max, current.value + direction * step));
    onStart?.();
    current.value = next;
    onChange?.(next);
    onConfirm?.(next);
  };

  const touchRadius = thumbRadius + hitSlop;
  return (
    <SliderFrame
      {...{ testID, name, min, max, step, valueText, disabled, onLayout }}
      value={current}
      onStep={onStep ?? stepBy}
      style={[styles.slider, style, { width }]}
    >
      {isShown && (
        <>
          <GestureDetector gesture={trackGesture}>
            <View style={[styles.touchArea, { height: 2 * touchRadius }]}>
              <View
                style={[
                  styles.track,
                  { height: trackSize, borderRadius: trackSize / 2 },
                  disabled && styles.disabledTrack,
                ]}
              >
                <Animated.View style={[styles.fill, { backgroundColor: timeShiftTrackColor }, reachable]} />
                <View style={[StyleSheet.absoluteFill, { backgroundColor: upperTrackColor }]} />
                <Animated.View style={[styles.fill, { backgroundColor: lowerTrackColor }, played]} />
              </View>
            </View>
          </GestureDetector>
          <GestureDetector gesture={thumbGesture}>
            <Animated.View
              {...testProps(testIDThumnail)}
              style={[
                styles.thumb,
                { left: -touchRadius, width: 2 * touchRadius, height: 2 * touchRadius, borderRadius: touchRadius },
                thumbPlace,
              ]}
            >
              <Animated.View
                style={[
                  styles.dot,
                  {
                    width: 2 * thumbRadius,
                    height: 2 * thumbRadius,
                    borderRadius: thumbRadius,
                    backgroundColor: disabled ? 'grey' : thumbTintColor,
                  },
                  dotSize,
                ]}
              />
            </Animated.View>
          </GestureDetector>
          {preview && <SeekThumbnail {...{ preview, thumbX, trackWidth }} time={valueText} />}
        </>
      )}
    </SliderFrame>
  );
});

const styles = StyleSheet.create({
  slider: { justifyContent: 'center' },
  touchArea: { justifyContent: 'center' },
  track: { overflow: 'hidden' },
  disabledTrack: { opacity: 0.6 },
  fill: { position: 'absolute', top: 0, bottom: 0 },
  thumb: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  dot: {
    shadowColor: 'black',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
  },
});
