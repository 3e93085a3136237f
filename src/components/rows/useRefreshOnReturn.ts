import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Brings a row up to date each time its screen is looked at again: the user may have changed it elsewhere. The first
 * load needs no second one.
 */
export function useRefreshOnReturn(isPersonal: boolean, onRefresh: (isSoft: boolean) => void) {
  useFocusEffect(
    useCallback(() => {
      if (isPersonal) onRefresh(true);
    }, [isPersonal, onRefresh]),
  );
}
