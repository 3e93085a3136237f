import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { CastConnectedIcon, CastIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useTestProps } from 'src/platform/accessibility';
import { useCastSession, useCastState } from 'src/platform/cast';
import { isAndroid } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { useTranslate } from 'src/services/locale/useTranslate';
import { CAST_TEXT_KEYS } from 'src/translations/keys/castTextKeys';

interface ScreenCastButtonProps {
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  testID?: string;
}

/**
 * The button that opens the cast dialog. Receivers can only be found over Wi-Fi, so on Android the button is hidden on
 * any other connection. A connection that isn't known yet counts as Wi-Fi.
 */
export function ScreenCastButton({ style, onPress, testID = APPIUM_KEYS.TOP_MENU.CAST }: ScreenCastButtonProps) {
  const { bodyColor } = usePageStyleFromTitle();
  const { isConnected, type } = useReachability();
  const testProps = useTestProps();
  const translate = useTranslate();
  const receiver = useCastSession()?.device.friendlyName;
  const name = receiver
    ? `${translate(CAST_TEXT_KEYS.CAST_DIALOG_CONECTED_NOT_CASTING_CONNECTED_TO_HINT)} ${receiver}`
    : translate(CAST_TEXT_KEYS.CAST_DIALOG_NOT_CONNECTED_TITLE);
  const Icon = useCastState() === 'CONNECTED' ? CastConnectedIcon : CastIcon;
  const isOffWifi = isConnected !== null && !(isConnected && type === 'wifi');
  if (isAndroid() && isOffWifi) return null;
  return (
    <Pressable role="button" {...testProps(testID, name)} onPress={onPress} style={style}>
      <Icon fill={bodyColor} />
    </Pressable>
  );
}
