import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useCastDevices } from 'src/components/header/useCastDevices';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';

/** The hint points at a place on the page, so it waits until the page has stopped moving. */
const AT_REST_MS = 500;

/**
 * Tells whether to show the hint at the cast button. It appears as soon as there is a receiver, on iOS even without
 * one, until the user has closed it on any screen.
 */
export function useCastHint() {
  const hasDevices = useCastDevices().length > 0;
  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);
  const isFocused = useIsFocused();
  const { isConnected } = useReachability();
  const [isHintDue, setIsHintDue] = useState(false);
  const mayShow = (hasDevices || isIos()) && isFocused && !isPlayerVisible;

  useEffect(() => {
    if (!mayShow) {
      setIsHintDue(false);
      return;
    }
    let isCurrent = true;
    const timer = setTimeout(async () => {
      // The storage has reported the failure already. The hint then stays hidden.
      const dismissed = await storageService.getItem(StorageKeys.CAST_HINT).catch(() => 'false');
      if (isCurrent) setIsHintDue(dismissed === null);
    }, AT_REST_MS);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [mayShow]);

  const handleHideModal = useCallback(() => {
    storageService.setItem(StorageKeys.CAST_HINT, 'false').catch(() => {});
    setIsHintDue(false);
  }, []);

  return { isHintModalVisible: isHintDue && isConnected !== false, handleHideModal };
}
