import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onReturn } from 'src/platform/appState/onReturn';

/**
 * Brings a row up to date each time its screen is looked at again: the user may have changed it elsewhere, on another
 * device too. The first load needs no second one.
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
