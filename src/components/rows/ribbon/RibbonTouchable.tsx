import { type ReactNode, useState } from 'react';
import {
  type AccessibilityActionEvent,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { type TileAction, TileActionsContext } from 'src/components/tiles/tileActions';
import { COLOR } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';

interface RibbonTouchableProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress?: () => void;
  testID?: string;
  /** The card's name for screen readers. */
  label?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const LONG_PRESS_MS = 200;
const DIM_MS = 500;

/**
 * The touchable area of a card. A long press only dims the card, because a finger that rests on a row is about to
 * scroll.
 */
export function RibbonTouchable({ children, style, disabled, onPress, testID, label, onLayout }: RibbonTouchableProps) {
  const testProps = useTestProps();
  const [dimmings, setDimmings] = useState(0);
  const [actions, setActions] = useState<readonly TileAction[]>([]);
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={keyboardFocus.trackPress(onPress)}
      onLongPress={() => setDimmings((count) => count + 1)}
      delayLongPress={LONG_PRESS_MS}
      {...testProps(testID, label)}
      accessibilityActions={actions.map((action) => ({ name: action.label, label: action.label }))}
      onAccessibilityAction={keyboardFocus.trackPress(({ nativeEvent }: AccessibilityActionEvent) =>
        actions.find((action) => action.label === nativeEvent.actionName)?.run(),
      )}
      onLayout={onLayout}
      style={style}
    >
      <TileActionsContext value={setActions}>{children}</TileActionsContext>
      {dimmings > 0 && <Animated.View key={dimmings} style={[styles.dimming, dim]} />}
    </Pressable>
  );
}

const dim = {
  animationName: { '0%': { opacity: 0 }, '50%': { opacity: 0.5 }, '60%': { opacity: 0.5 }, '100%': { opacity: 0 } },
  animationDuration: DIM_MS,
};

const styles = StyleSheet.create({
  dimming: {
    ...StyleSheet.absoluteFill,
    // Above the tile, which has 100.
    zIndex: 101,
    backgroundColor: COLOR.BLACK,
    opacity: 0,
    pointerEvents: 'none',
  },
});
