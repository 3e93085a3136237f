import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { getDRMLevel } from 'src/platform/appOpener';
import { warn } from 'src/platform/logger';
import { isAndroid } from 'src/platform/os';
import { useDeviceInfo } from 'src/services/device/deviceInfo';
import { setWidevineLevel } from 'src/store/user/actions';

/** Stores the Android device's content protection level for error reports. It can change with a system update. */
export function useWidevineLevel() {
  const dispatch = useDispatch();
  const { clientVersion, osName, osVersion } = useDeviceInfo();
  // biome-ignore lint/correctness/useExhaustiveDependencies: with a new version, the level may be different
  useEffect(() => {
    if (!isAndroid()) return;
    getDRMLevel()
      .then((level) => level && dispatch(setWidevineLevel(level)))
      .catch((error) => warn('useWidevineLevel', error));
  }, [dispatch, clientVersion, osName, osVersion]);
}
