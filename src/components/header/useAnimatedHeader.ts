import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** Where the page's scroll view stands, kept on the UI thread: headers follow it without drawing the page again. */
export function useAnimatedHeader() {
  const pageScrollPosition = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
    // Browsers tell of the last step a moment late: a page that is hidden by then stands at 0 and has no height.
    if (layoutMeasurement.height > 0) pageScrollPosition.value = contentOffset.y;
  });
  return { pageScrollPosition, onScroll };
}
