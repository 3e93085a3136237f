import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';

/** Calls the handler each time the on-screen keyboard has hidden. Browsers do not tell. */
export function useKeyboardHide(handler: () => void) {
  const onHide = useEffectEvent(handler);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => onHide());
    return () => subscription.remove();
  }, []);
}
