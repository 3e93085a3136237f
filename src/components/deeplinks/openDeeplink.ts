import { buildSettings } from 'src/environments/buildSettings';
import { showAlert } from 'src/platform/alert';
import { openUrl } from 'src/platform/linking';
import { isAndroid, isIos } from 'src/platform/os';
import { translate as translateToAppLanguage } from 'src/services/locale/translationSetup';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

export const TAVORIN_PLAYSTORE_BUNDLEID = 'com.skyvanta.go';
export const TAVORIN_APPSTORE_LINK = buildSettings.APP_STORE_URL;

/**
 * Opens an outside address. If no app can open it, this opens the page of the right app in the store; on iOS the user
 * is asked first. If the store doesn't open either, the user gets a message.
 */
export async function openDeeplink(
  address: string,
  androidApplicationId: string,
  iosStoreAddress: string,
  translate: (key: string) => string = translateToAppLanguage,
): Promise<void> {
  try {
    await openUrl(address);
    return;
  } catch {
    // No app on the device opens this address. The following lines open the store instead.
  }
  const openStore = async () => {
    if (await openAppStore(androidApplicationId, iosStoreAddress)) return;
    showAlert(
      translate('SCREEN_ALERT_APP_STORE_CANNOT_OPEN_HEADER').trim(),
      translate('SCREEN_ALERT_APP_STORE_CANNOT_OPEN_BODY'),
      [{ text: translate(UI_TEXT_KEYS.OK_BUTTON) }],
    );
  };
  if (isAndroid() || !isStoreUrl(iosStoreAddress)) {
    await openStore();
    return;
  }
  showAlert(translate(SHARED_TEXT_KEYS.STORE_POPUP_TITLE), translate(SHARED_TEXT_KEYS.STORE_POPUP_SUBTITLE), [
    { text: translate(SHARED_TEXT_KEYS.CANCEL_BUTTON), style: 'cancel' },
    { text: translate(SHARED_TEXT_KEYS.STORE_POPUP_OPEN_BUTTON), onPress: () => void openStore() },
  ]);
}

const isStoreUrl = (address: string) => /^(https|itms-apps):\/\//i.test(address);

/**
 * Opens an app's page in the store, and returns whether that has worked. The arguments come from links, so invalid ones
 * are rejected.
 */
export async function openAppStore(androidApplicationId: string, iosStoreAddress: string): Promise<boolean> {
  const isUsable = isIos() ? isStoreUrl(iosStoreAddress) : /^[\w.]+$/.test(androidApplicationId);
  if (!isUsable) return false;
  const androidPage = `https://play.google.com/store/apps/details?id=${encodeURIComponent(androidApplicationId)}`;
  try {
    await openUrl(isIos() ? iosStoreAddress : androidPage);
    return true;
  } catch {
    return false;
  }
}
