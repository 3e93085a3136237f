import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';

/** Calls `handler` each time the on-screen keyboard has closed. Browsers don't report this. */
export function useKeyboardHide(handler: () => void) {
  const onHide = useLatestFunction(handler);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => onHide());
    return () => subscription.remove();
  }, []);
}
