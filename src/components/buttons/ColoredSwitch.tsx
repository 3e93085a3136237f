import { Switch, type SwitchProps, type ViewStyle } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { lightGrey, whiteTransparent } from 'src/config/colors';
import { isIos } from 'src/platform/os';

interface ColoredSwitchProps extends SwitchProps {
  /** The colour while the switch is on. */
  color?: string;
}

const OFF_COLOR = lightGrey(0.3);
const THUMB_COLOR = whiteTransparent(1);
/**
 * In browsers, `thumbColor` only applies while the switch is off. This property sets the colour for a switch that is
 * on.
 */
const browserThumb = { activeThumbColor: THUMB_COLOR };

/**
 * On iOS, a switch has its own size, which has grown with iOS 26. It would stick out of a fixed size. Without `alignSelf`,
 * React Native would place it at the top of its row.
 */
const SHAPE: ViewStyle = isIos() ? { alignSelf: 'auto' } : commonStyles.switch;

export const ColoredSwitch = ({ color, ...switchProps }: ColoredSwitchProps) => (
  <Switch
    {...browserThumb}
    trackColor={{ true: color, false: OFF_COLOR }}
    ios_backgroundColor={OFF_COLOR}
    thumbColor={THUMB_COLOR}
    style={SHAPE}
    {...switchProps}
  />
);
