import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { appState } from 'src/platform/appState';

/**
 * Whether the screen around the component is looked at: it has the focus, and the client isn't in the background. False at
 * the first drawing.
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
