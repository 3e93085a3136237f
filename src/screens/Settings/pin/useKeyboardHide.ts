import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useStableCallback } from 'src/platform/react/useStableCallback';

/** Calls `handler` each time the on-screen keyboard has closed. Browsers don't report this. */
export function useKeyboardHide(handler: () => void) {
  const onHide = useStableCallback(handler);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => onHide());
    return () => subscription.remove();
  }, []);
}
