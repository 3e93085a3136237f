import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';

/** Calls the handler each time the on-screen keyboard has hidden. Browsers do not tell. */
export function useKeyboardHide(handler: () => void) {
  const onHide = useLatestFunction(handler);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => onHide());
    return () => subscription.remove();
  }, []);
}
