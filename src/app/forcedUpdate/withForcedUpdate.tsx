import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { openDeeplink, TAVORIN_APPSTORE_LINK, TAVORIN_PLAYSTORE_BUNDLEID } from 'src/components/deeplinks/openDeeplink';
import { DialogView } from 'src/components/dialogs/DialogView';
import { isIos } from 'src/platform/os';
import { correctVersion } from 'src/services/device/deviceInfo';
import { selectAppConfig } from 'src/store/config/selectors';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { compareVersions } from './compareVersions';

/** Replaces a client version that the operator no longer supports by a link to the app store. */
export function withForcedUpdate<Props extends object>(Client: ComponentType<Props>) {
  return function ClientOrUpdate(props: Props) {
    const { forced_update, minimum_version } = useSelector(selectAppConfig);
    // Some built-in settings hold a record here, which asks for nothing.
    const isOutdated =
      forced_update === true && !!minimum_version && compareVersions(minimum_version, correctVersion) === 1;
    return isOutdated ? <UpdateDialog /> : <Client {...props} />;
  };
}

function UpdateDialog() {
  return (
    <DialogView
      title={LANGUAGE_KEYS.FORCE_UPDATE.TITLE}
      description={LANGUAGE_KEYS.FORCE_UPDATE.DESCRIPTION}
      actionButtonTitle={LANGUAGE_KEYS.FORCE_UPDATE.BUTTON}
      actionButtonOnPress={openOwnStorePage}
    />
  );
}

function openOwnStorePage() {
  // Android cannot open an application id, and so goes on to the client's page in the store.
  const address = isIos() ? TAVORIN_APPSTORE_LINK : TAVORIN_PLAYSTORE_BUNDLEID;
  void openDeeplink(address, TAVORIN_PLAYSTORE_BUNDLEID, '');
}
