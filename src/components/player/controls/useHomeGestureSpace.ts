import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIos } from 'src/platform/os';

/**
 * The height of the area at the lower edge in which a swipe up leaves the app. Nothing that is only visible in this area
 * can be pulled up. On Android, it is 0: the height changes while the player opens, and would move the controls.
 */
export function useHomeGestureSpace(): number {
  const { bottom } = useSafeAreaInsets();
  return isIos() ? bottom : 0;
}
