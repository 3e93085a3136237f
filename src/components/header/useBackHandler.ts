import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { onHardwareBack } from 'src/platform/hardwareBack';

/**
 * Calls `handler` when the hardware back key is pressed. `handler` returns whether it has handled the press. Screens
 * without the focus also get the key press, because covered screens and hidden tabs stay mounted. It isn't meant for
 * them, so their handlers aren't called.
 */
export function useBackHandler(handler: () => boolean) {
  // Undefined outside of screens.
  const navigation = useContext(NavigationContext);
  useEffect(() => onHardwareBack(() => navigation?.isFocused() !== false && handler()), [handler, navigation]);
}
