import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useCastDevices } from 'src/components/cast/useCastDevices';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';

/**
 * How long to wait until the page has stopped moving. The hint points at the cast button, which must be in its final
 * place.
 */
const AT_REST_MS = 500;

/**
 * Returns whether to show the hint at the cast button, and the function that closes it. On Android, the hint appears
 * only when a receiver has been found. On iOS, it appears even without a receiver. After the user has closed the hint
 * on any screen, it never appears again.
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
      // Any stored value means that the user has closed the hint. If the storage can't be read, the hint stays hidden,
      // too: 'false' then takes the place of the stored value.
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
