import { useWindowDimensions } from 'react-native';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

/** The controls are designed for a screen in landscape. A phone in portrait has no room for their margins. */
const useIsNarrow = () => useWindowDimensions().width < 480;

export const useSideSpace = () => (useIsNarrow() ? 16 : 44);
export const useTopBarSpace = () => (useIsNarrow() ? 16 : widthPercentageToDP(44));

/**
 * Returns the distance from the picture's edge to the skip button, as a share of half the picture. It is used if the
 * picture is smaller than in the design.
 */
export function useSkipSpace() {
  const isNarrow = useIsNarrow();
  return isTablet ? '67%' : isNarrow ? '48%' : '60%';
}
