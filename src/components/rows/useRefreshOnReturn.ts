import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onReturn } from 'src/platform/appState/onReturn';

/**
 * Refreshes a row of the user's own items each time its screen gets the focus or the app comes to the foreground,
 * because the user may have changed them on another screen or device. The row ignores this refresh while it still loads
 * for the first time.
 */
export function useRefreshOnReturn(isPersonal: boolean, onRefresh: (isSoft: boolean) => void) {
  useFocusEffect(
    useCallback(() => {
      if (!isPersonal) return;
      onRefresh(true);
      return onReturn(() => onRefresh(true));
    }, [isPersonal, onRefresh]),
  );
}
