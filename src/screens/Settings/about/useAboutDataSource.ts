import { useMemo } from 'react';
import type { SettingsRow } from 'src/components/settings/SettingsRowItem';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { buildSettings } from 'src/environments/buildSettings';
import { useDeviceInfo } from 'src/services/device/deviceInfo';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';

const testIds = APPIUM_KEYS.SETTINGS.ABOUT_APP;

export interface AboutRow extends SettingsRow {
  id: string;
  /** A text key, or the text itself. */
  value: string;
  isPressable?: boolean;
}

/** The rows of the page: facts that customer service may ask for. */
export function useAboutDataSource(configId = '', userLabel = ''): AboutRow[] {
  const { clientVersion, deviceBrand, deviceModel, deviceId, osVersion } = useDeviceInfo();
  return useMemo(() => {
    const row = (title: string, value: string, testID?: string) => ({ id: title, title, value, testID });
    const ipAddress = {
      ...row(TEXTS.SETTINGS_SYSTEM_INFORMATION_IP_ADDRESS, TEXTS.SETTINGS_SYSTEM_INFORMATION_IP_ADDRESS_TAP),
      isPressable: true,
    };
    return [
      row(TEXTS.SCREEN_SETTINGS_ABOUT_USERNAME, userLabel, testIds.USERNAME),
      {
        ...row(TEXTS.SETTINGS_SYSTEM_INFORMATION_APP_VERSION, clientVersion, testIds.APP_VERSION),
        isPressable: true,
        hideTouch: true,
      },
      row(TEXTS.SETTINGS_SYSTEM_INFORMATION_DEVICE_NAME, deviceBrand, testIds.DEVICE_NAME),
      row(TEXTS.SCREEN_SETTINGS_ABOUT_MODEL, deviceModel, testIds.MODEL),
      row(TEXTS.SCREEN_SETTINGS_ABOUT_DEVICE_ID, deviceId),
      row(TEXTS.SCREEN_SETTINGS_ABOUT_OS_VERSION, osVersion, testIds.OS_VERSION),
      ...(buildSettings.IP_ECHO_URL ? [ipAddress] : []),
      row(TEXTS.SETTINGS_SYSTEM_INFORMATION_CONFIG_ID, configId, testIds.CONFIG_ID),
    ];
  }, [configId, userLabel, clientVersion, deviceBrand, deviceModel, deviceId, osVersion]);
}
