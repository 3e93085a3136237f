import type { EnvConfiguration } from 'src/environments/types';
import type { Reachability } from 'src/platform/reachability/types';
import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import type { UserData } from 'src/services/data-manager/session';
import { languageCodeToCountryCode } from 'src/services/locale/languageCodes';
import { LANGUAGE_NAMES } from 'src/services/locale/languageNames';
import { SUBTITLE_TYPE } from 'src/services/locale/localeConstants';
import type { Profile } from 'src/services/profiles/profileTypes';
import { configIdWithDate } from './configIdWithDate';
import { NR_MessageTypes } from './messageTypes';

const NOT_AVAILABLE = 'N/A';
/** Like `NOT_AVAILABLE`, but for the attributes of the statistics service, which spells it without a slash. */
const NOT_AVAILABLE_IN_STATISTICS = 'NA';

export interface NewRelicBaseInputs {
  device: {
    isIos: boolean;
    isTablet: boolean;
    clientVersion: string;
    brand: string;
    osName: string;
    osVersion: string;
  };
  screen: { height: number; width: number };
  connection: Pick<Reachability, 'type' | 'details'>;
  userData: UserData | null;
  isGuest: boolean;
  lastRefreshTimestamp: number | null;
  statisticsSystem: MonitoringSystem | undefined;
  widevineLevel: string | null;
  profile: Profile | undefined;
  language: string;
  audioLanguage: string;
  subtitlesLanguage: string;
  envConfig: EnvConfiguration;
  configId: string | undefined;
  ccLibVersion: string | undefined;
}

function authMode({ isGuest, userData }: NewRelicBaseInputs): string {
  if (isGuest) return 'Guest';
  return userData?.clientId?.includes('apple') ? 'Tavorin TV Provider' : 'Tavorin SSO';
}

function subtitleType({ profile, subtitlesLanguage }: NewRelicBaseInputs): string {
  if (profile?.closedCaptioning) return SUBTITLE_TYPE.HOH;
  const isLanguage = (code = '') => Object.hasOwn(LANGUAGE_NAMES, code);
  return isLanguage(profile?.subtitleLanguage) || isLanguage(subtitlesLanguage)
    ? SUBTITLE_TYPE.NORMAL
    : SUBTITLE_TYPE.OFF;
}

function deviceAttributes({ isIos, isTablet, clientVersion, brand, osName, osVersion }: NewRelicBaseInputs['device']) {
  const [tabletName, phoneName] = isIos ? ['Apple iPad', 'Apple iPhone'] : ['Android Tablet', 'Android Phone'];
  return {
    playerVersion: isIos ? 'AVPlayer' : 'Exoplayer 2.18.1',
    appVersion: clientVersion,
    deviceManufacturer: brand,
    deviceOs: osName,
    deviceOsVersion: osVersion,
    deviceBrand: brand,
    deviceName: isTablet ? tabletName : phoneName,
    deviceType: isTablet ? 'Tablet' : 'Mobile Phone',
    devicePlatform: isIos ? 'iOS' : 'Android',
  };
}

function connectionAttributes({ type, details }: NewRelicBaseInputs['connection'], isIos: boolean) {
  const isCellular = type === 'cellular';
  return {
    internetConnectionType: type,
    wifiQuality: (type === 'wifi' && !isIos ? details?.strength : null) ?? NOT_AVAILABLE,
    carrier: (isCellular && details?.carrier) || NOT_AVAILABLE,
    radio: (isCellular && details?.cellularGeneration) || NOT_AVAILABLE,
  };
}

/**
 * Returns the attributes that every error record contains, about the device, the session, the settings and the current
 * configuration.
 */
export function buildNewRelicBase(inputs: NewRelicBaseInputs) {
  const { device, userData, profile, envConfig } = inputs;
  const statistics = inputs.statisticsSystem?.attributes;
  return {
    deviceId: NOT_AVAILABLE,
    streamAnalyticsUserId: inputs.statisticsSystem?.userId ?? NOT_AVAILABLE,
    userRealm: statistics?.userRealm || NOT_AVAILABLE_IN_STATISTICS,
    contentDomain: statistics?.contentDomain || NOT_AVAILABLE_IN_STATISTICS,
    accountCountry: statistics?.country || NOT_AVAILABLE_IN_STATISTICS,
    productCategory: statistics?.productCategory || NOT_AVAILABLE_IN_STATISTICS,
    ...deviceAttributes(device),
    authMode: authMode(inputs),
    ...connectionAttributes(inputs.connection, device.isIos),
    screenHeight: inputs.screen.height,
    screenWidth: inputs.screen.width,
    tokenRefreshTime: inputs.lastRefreshTimestamp || NOT_AVAILABLE,
    tokenExpirationDate: userData?.expirationTime || NOT_AVAILABLE,
    backendInstance: envConfig.BASE_URL,
    ccConfigVersion: configIdWithDate(inputs.configId),
    ccLibVersion: inputs.ccLibVersion,
    cConfigBackendInstance: envConfig.CC_URL,
    messageType: NR_MessageTypes.DISPLAY_ERROR,
    widevineDrmLevelSupport: inputs.widevineLevel ?? undefined,
    AppLang: profile?.appLanguage || languageCodeToCountryCode(inputs.language) || NOT_AVAILABLE,
    AppAudioLanguage: profile?.audioLanguage || languageCodeToCountryCode(inputs.audioLanguage) || NOT_AVAILABLE,
    AppSubtitleLanguage:
      profile?.subtitleLanguage || languageCodeToCountryCode(inputs.subtitlesLanguage) || NOT_AVAILABLE,
    AppSubtitleType: subtitleType(inputs),
  };
}
