import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/**
 * Returns a page's scroll position and the scroll handler that updates it. Both live on the UI thread, so headers
 * follow the position without rendering the page again.
 */
export function useAnimatedHeader() {
  const pageScrollPosition = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
    // Browsers report the last scroll step a moment late. If the page has been hidden in the meantime, the event
    // contains 0 as height and position, and must be ignored.
    if (layoutMeasurement.height > 0) pageScrollPosition.value = contentOffset.y;
  });
  return { pageScrollPosition, onScroll };
}
