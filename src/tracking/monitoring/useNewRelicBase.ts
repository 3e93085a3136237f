import { useMemo } from 'react';
import { Dimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { createStructuredSelector } from 'reselect';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { isTablet } from 'src/platform/screen/scaling';
import { useDeviceInfo } from 'src/services/device/deviceInfo';
import { selectApiConfig, selectCcLibVersion, selectEnvConfig } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import {
  selectAudioLanguage,
  selectIfUserIsGuest,
  selectLanguage,
  selectLastRefreshTimestamp,
  selectNPAWMonitoringSystem,
  selectSubtitlesLanguage,
  selectUserData,
  selectWidevineLevel,
} from 'src/store/user/selectors';
import { buildNewRelicBase } from './buildNewRelicBase';

/** Returns the same object until one of its values changes. */
const selectStoredInputs = createStructuredSelector({
  userData: selectUserData,
  isGuest: selectIfUserIsGuest,
  lastRefreshTimestamp: selectLastRefreshTimestamp,
  statisticsSystem: selectNPAWMonitoringSystem,
  widevineLevel: selectWidevineLevel,
  profile: selectActiveProfile,
  language: selectLanguage,
  audioLanguage: selectAudioLanguage,
  subtitlesLanguage: selectSubtitlesLanguage,
  envConfig: selectEnvConfig,
  configId: (state: StoreState) => selectApiConfig(state).config_id,
  ccLibVersion: selectCcLibVersion,
});

/** Returns the current attributes that every error record contains. */
export function useNewRelicBase() {
  const { clientVersion, deviceBrand: brand, osName, osVersion } = useDeviceInfo();
  const { type, details } = useReachability();
  const storedInputs = useSelector(selectStoredInputs);

  return useMemo(() => {
    let built: ReturnType<typeof buildNewRelicBase> | undefined;
    return {
      /** Only built when it is read, because most screens never report an error. */
      get newRelicBase() {
        built ??= buildNewRelicBase({
          ...storedInputs,
          device: { isIos: isIos(), isTablet, clientVersion, brand, osName, osVersion },
          screen: Dimensions.get('window'),
          connection: { type, details },
        });
        return built;
      },
    };
  }, [storedInputs, clientVersion, brand, osName, osVersion, type, details]);
}
