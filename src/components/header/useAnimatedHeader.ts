import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** Where the page's scroll view stands, kept on the UI thread: headers follow it without drawing the page again. */
export function useAnimatedHeader() {
  const pageScrollPosition = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    pageScrollPosition.value = contentOffset.y;
  });
  return { pageScrollPosition, onScroll };
}
