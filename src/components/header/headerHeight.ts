import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The height of the header's bar, without the area of the status bar above it. */
export const HEADER_HEIGHT = 48;

export function useHeaderHeight(withInset = true): number {
  const { top } = useSafeAreaInsets();
  return HEADER_HEIGHT + (withInset ? top : 0);
}
