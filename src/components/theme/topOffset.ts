import { StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isIos } from 'src/platform/os';
import { isAndroid15OrAbove } from 'src/services/device/platformVersion';

/** Android draws under its status bar from version 15 on, iOS always has: what stands at a fixed top adds this. */
export const topOffsetAndroid15 = isIos()
  ? (initialWindowMetrics?.insets.top ?? 0)
  : isAndroid15OrAbove()
    ? (StatusBar.currentHeight ?? 0)
    : 0;
