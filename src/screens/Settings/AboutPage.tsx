import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { useDeviceInfo } from 'src/services/device/deviceInfo';
import { selectApiConfig } from 'src/store/config/selectors';
import { selectIfUserIsGuest, selectUserData } from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { SettingsList } from './SettingsList';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.ABOUT_APP;

/** The facts that customer service asks for. */
export function AboutPage() {
  useSettingsHeader(testIds.TITLE);
  const { clientVersion, deviceBrand, deviceModel, deviceId, osVersion } = useDeviceInfo();
  const configId = useSelector(selectApiConfig)?.config_id;
  const isGuest = useSelector(selectIfUserIsGuest);
  const userName = useSelector(selectUserData)?.userName || SHARED_TEXT_KEYS.SETTINGS_SYSTEM_INFORMATION_INFO_NA;

  const facts: [title: string, value: string, testID?: string][] = [
    [
      SHARED_TEXT_KEYS.SCREEN_SETTINGS_ABOUT_USERNAME,
      isGuest ? SHARED_TEXT_KEYS.SCREEN_SETTINGS_LABEL_GUEST_USER : userName,
      testIds.USERNAME,
    ],
    [SHARED_TEXT_KEYS.SETTINGS_SYSTEM_INFORMATION_APP_VERSION, clientVersion, testIds.APP_VERSION],
    [SHARED_TEXT_KEYS.SETTINGS_SYSTEM_INFORMATION_DEVICE_NAME, deviceBrand, testIds.DEVICE_NAME],
    [SHARED_TEXT_KEYS.SCREEN_SETTINGS_ABOUT_MODEL, deviceModel, testIds.MODEL],
    [SHARED_TEXT_KEYS.SCREEN_SETTINGS_ABOUT_DEVICE_ID, deviceId],
    [SHARED_TEXT_KEYS.SCREEN_SETTINGS_ABOUT_OS_VERSION, osVersion, testIds.OS_VERSION],
    [SHARED_TEXT_KEYS.SETTINGS_SYSTEM_INFORMATION_CONFIG_ID, withReadableTime(configId), testIds.CONFIG_ID],
  ];
  const rows = facts.map(([title, value, testID]) => ({ id: title, title, value, testID }));
  return <SettingsList sections={[{ id: 'facts', rows }]} />;
}

/** A configuration's id ends in the time of its last update: "name (1760000000000)". */
function withReadableTime(configId = ''): string {
  return configId.replace(/\((.*)\)/, (_whole, time) => {
    const date = new Date(Number(time || Number.NaN));
    return `(${isValid(date) ? format(date, 'yyyy-MM-dd hh:mm') : ''})`;
  });
}
