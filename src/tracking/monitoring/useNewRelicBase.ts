import { useMemo } from 'react';
import { Dimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { isTablet } from 'src/components/theme/scaling';
import { isIos } from 'src/platform/os';
import { useReachability } from 'src/platform/reachability';
import { useDeviceInfo } from 'src/services/device/deviceInfo';
import { selectApiConfig, selectCcLibVersion, selectEnvConfig } from 'src/store/config/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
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

/** The attributes that every error record carries, kept current. */
export function useNewRelicBase() {
  const { clientVersion, deviceBrand: brand, osName, osVersion } = useDeviceInfo();
  const { type, details } = useReachability();
  const userData = useSelector(selectUserData);
  const isGuest = useSelector(selectIfUserIsGuest);
  const lastRefreshTimestamp = useSelector(selectLastRefreshTimestamp);
  const statisticsSystem = useSelector(selectNPAWMonitoringSystem);
  const widevineLevel = useSelector(selectWidevineLevel);
  const profile = useSelector(selectActiveProfile);
  const language = useSelector(selectLanguage);
  const audioLanguage = useSelector(selectAudioLanguage);
  const subtitlesLanguage = useSelector(selectSubtitlesLanguage);
  const envConfig = useSelector(selectEnvConfig);
  const { config_id: configId } = useSelector(selectApiConfig);
  const ccLibVersion = useSelector(selectCcLibVersion);

  const newRelicBase = useMemo(
    () =>
      buildNewRelicBase({
        device: { isIos: isIos(), isTablet, clientVersion, brand, osName, osVersion },
        screen: Dimensions.get('window'),
        connection: { type, details },
        userData,
        isGuest,
        lastRefreshTimestamp,
        statisticsSystem,
        widevineLevel,
        profile,
        language,
        audioLanguage,
        subtitlesLanguage,
        envConfig,
        configId,
        ccLibVersion,
      }),
    [
      clientVersion,
      brand,
      osName,
      osVersion,
      type,
      details,
      userData,
      isGuest,
      lastRefreshTimestamp,
      statisticsSystem,
      widevineLevel,
      profile,
      language,
      audioLanguage,
      subtitlesLanguage,
      envConfig,
      configId,
      ccLibVersion,
    ],
  );
  return { newRelicBase };
}
