import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useScreenReader, useTestProps } from 'src/platform/accessibility';
import { isIos } from 'src/platform/os';
import { useSharedValueState } from '../labels/useSharedValueState';

interface SliderFrameProps {
  testID?: string;
  name?: string;
  min: number;
  max: number;
  step: number;
  value: SharedValue<number>;
  valueText?: SharedValue<string>;
  disabled: boolean;
  onStep: (direction: 1 | -1) => void;
  onLayout: (event: LayoutChangeEvent) => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

const DIRECTIONS: Partial<Record<string, 1 | -1>> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  increment: 1,
  decrement: -1,
};

/**
 * Android needs these actions to change the value. VoiceOver does it without them, and would read their names aloud.
 */
const ACTIONS = isIos() ? undefined : [{ name: 'increment' }, { name: 'decrement' }];

/**
 * Makes the slider usable with keyboards and screen readers. When the value changes, only this frame renders again, and
 * not the visible parts in `children`.
 */
export function SliderFrame({
  testID,
  name,
  min,
  max,
  step,
  value,
  valueText,
  disabled,
  onStep,
  ...view
}: SliderFrameProps) {
  const testProps = useTestProps();
  const hasScreenReader = useScreenReader();
  const now = useSharedValueState(value, min);
  const text = useSharedValueState(valueText, '');
  // Android and iOS accept only whole numbers for a slider, so this returns the number of steps from `min`.
  const inSteps = (amount: number) => Math.round((amount - min) / step);

  const stepBy = (name: string) => {
    const direction = disabled ? undefined : DIRECTIONS[name];
    if (direction) onStep(direction);
    return direction !== undefined;
  };
  // Only browsers call `onKeyDown`. React Native's types don't contain it, so it is passed in an object.
  const keys = {
    onKeyDown(event: { key: string; preventDefault(): void }) {
      if (stepBy(event.key)) event.preventDefault();
    },
  };
  return (
    <View
      {...view}
      {...keys}
      {...testProps(testID, name)}
      // Not `role="slider"`, which VoiceOver doesn't treat as an element with a changeable value.
      accessibilityRole="adjustable"
      // An accessible element hides its children from automated tests, which look for the thumb. So the slider is only
      // accessible while a screen reader runs.
      accessible={hasScreenReader}
      tabIndex={disabled ? -1 : 0}
      aria-disabled={disabled}
      aria-valuemin={0}
      aria-valuemax={inSteps(max)}
      aria-valuenow={inSteps(now)}
      aria-valuetext={text || `${Math.round(((now - min) / (max - min || 1)) * 100)} %`}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent }) => stepBy(nativeEvent.actionName)}
    />
  );
}
