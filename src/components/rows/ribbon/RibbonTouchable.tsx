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

const DIM_AFTER_MS = 200;
const DIM_MS = 500;

/** The touchable area of a card. The card darkens for a moment while a finger rests on it. */
export function RibbonTouchable({ children, style, disabled, onPress, testID, label, onLayout }: RibbonTouchableProps) {
  const testProps = useTestProps();
  const [actions, setActions] = useState<readonly TileAction[]>([]);
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={keyboardFocus.trackPress(onPress)}
      {...testProps(testID, label)}
      accessibilityActions={actions.map((action) => ({ name: action.label, label: action.label }))}
      onAccessibilityAction={keyboardFocus.trackPress(({ nativeEvent }: AccessibilityActionEvent) =>
        actions.find((action) => action.label === nativeEvent.actionName)?.run(),
      )}
      onLayout={onLayout}
      style={style}
    >
      {({ pressed }) => (
        <>
          <TileActionsContext value={setActions}>{children}</TileActionsContext>
          {pressed && <Animated.View style={[styles.dimming, dim]} />}
        </>
      )}
    </Pressable>
  );
}

const dim = {
  animationName: { '0%': { opacity: 0 }, '50%': { opacity: 0.5 }, '60%': { opacity: 0.5 }, '100%': { opacity: 0 } },
  animationDuration: DIM_MS,
  animationDelay: DIM_AFTER_MS,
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
