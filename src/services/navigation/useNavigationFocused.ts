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
      const update = () => setFocused(appState.current() !== 'background');
      update();
      const unsubscribe = appState.subscribe(update);
      return () => {
        unsubscribe();
        setFocused(false);
      };
    }, []),
  );
  return isFocused;
}
