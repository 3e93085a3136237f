import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useCastDevices } from 'src/components/header/useCastDevices';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';

/** The page that the button belongs to must have come to rest: the hint points at a place on it. */
const AT_REST_MS = 500;

/** Whether to point at the cast button: once there is something to cast to, until the user has seen it anywhere. */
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
      // The storage has noted a failure already: the hint then stays away.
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
