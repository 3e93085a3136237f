import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { appState } from 'src/platform/appState';

/**
 * Whether the component's screen is visible: it has the focus, and the client is not in the background. Always false in
 * the first render.
 */
export function useNavigationFocused(): boolean {
  const [isFocused, setFocused] = useState(false);
  useFocusEffect(
    useCallback(() => {
      const follow = () => setFocused(appState.current() !== 'background');
      follow();
      const stopFollowing = appState.subscribe(follow);
      return () => {
        stopFollowing();
        setFocused(false);
      };
    }, []),
  );
  return isFocused;
}
