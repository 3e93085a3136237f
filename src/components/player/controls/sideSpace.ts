import { useWindowDimensions } from 'react-native';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

/** The controls are designed for a lying screen. An upright phone has no room for their margins. */
const useIsNarrow = () => useWindowDimensions().width < 480;

export const useSideSpace = () => (useIsNarrow() ? 16 : 44);
export const useTopBarSpace = () => (useIsNarrow() ? 16 : widthPercentageToDP(44));

/** From the picture's edge to the skip button, as a part of that half, where the picture is smaller than the design's. */
export function useSkipSpace() {
  const isNarrow = useIsNarrow();
  return isTablet ? '67%' : isNarrow ? '48%' : '60%';
}
