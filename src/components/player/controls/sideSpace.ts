import { useWindowDimensions } from 'react-native';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';

/**
 * Whether the controls need smaller margins. They are designed for landscape, and a phone in portrait is too narrow for
 * the margins of the design.
 */
const useIsNarrow = () => useWindowDimensions().width < 480;

export const useSideSpace = () => (useIsNarrow() ? 16 : 44);
export const useTopBarSpace = () => (useIsNarrow() ? 16 : widthPercentageToDP(44));

/**
 * Returns the distance from the picture's edge to the skip button, as a share of half the picture's width.
 * `MidOverlaySection` also sets a maximum, which applies on wide pictures.
 */
export function useSkipSpace() {
  const isNarrow = useIsNarrow();
  return isTablet ? '67%' : isNarrow ? '48%' : '60%';
}
