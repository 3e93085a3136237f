import { StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isIos } from 'src/platform/os';

/** The client draws under the status bar on both platforms: what stands at a fixed top adds this. */
export const topOffsetAndroid15 = isIos() ? (initialWindowMetrics?.insets.top ?? 0) : (StatusBar.currentHeight ?? 0);
