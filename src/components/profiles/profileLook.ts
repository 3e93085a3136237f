import { initialWindowMetrics } from 'react-native-safe-area-context';
import { isIos } from 'src/platform/os';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

export const AVATAR_SIZE = widthPercentageToDP(104, 132);

/** The round frame of an avatar. */
export const avatarSize = {
  width: AVATAR_SIZE,
  height: AVATAR_SIZE,
  borderRadius: widthPercentageToDP(52, 66),
};

export const TOP_PADDING = (isTablet ? 12 : 16) + (isIos() ? (initialWindowMetrics?.insets.top ?? 0) : 0);

export const PROFILE_COLORS = [
  { top: '#FDAF7F', bottom: '#FC5F2B' },
  { top: '#CB2EFF', bottom: '#5507E1' },
  { top: '#00CCFF', bottom: '#2E86FF' },
  { top: '#F26113', bottom: '#FF004D' },
  { top: '#CCFF00', bottom: '#34A853' },
] as const;
