import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { appState } from 'src/platform/appState';

/**
 * Brings a row up to date each time its screen is looked at again: the user may have changed it elsewhere, on another
 * device too. The first load needs no second one.
 */
export function useRefreshOnReturn(isPersonal: boolean, onRefresh: (isSoft: boolean) => void) {
  useFocusEffect(
    useCallback(() => {
      if (!isPersonal) return;
      onRefresh(true);
      return appState.subscribe((state) => state === 'active' && onRefresh(true));
    }, [isPersonal, onRefresh]),
  );
}
