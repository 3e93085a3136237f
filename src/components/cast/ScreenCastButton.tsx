import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { CastConnectedIcon, CastIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useCastState } from 'src/platform/cast';
import { isAndroid } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';

interface ScreenCastButtonProps {
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  testID?: string;
}

/** Receivers are found over Wi-Fi only. Until the connection is known, it counts as Wi-Fi. */
export function ScreenCastButton({ style, onPress, testID = APPIUM_KEYS.TOP_MENU.CAST }: ScreenCastButtonProps) {
  const { bodyColor } = usePageStyleFromTitle();
  const { isConnected, type } = useReachability();
  const Icon = useCastState() === 'CONNECTED' ? CastConnectedIcon : CastIcon;
  const isOffWifi = isConnected !== null && !(isConnected && type === 'wifi');
  if (isAndroid() && isOffWifi) return null;
  return (
    <Pressable role="button" testID={testID} accessibilityLabel={testID} onPress={onPress} style={style}>
      <Icon fill={bodyColor} />
    </Pressable>
  );
}
