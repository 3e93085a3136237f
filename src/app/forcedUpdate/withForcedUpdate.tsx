import type { ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { openDeeplink, TAVORIN_APPSTORE_LINK, TAVORIN_PLAYSTORE_BUNDLEID } from 'src/components/deeplinks/openDeeplink';
import { DialogView } from 'src/components/dialogs/DialogView';
import { isIos } from 'src/platform/os';
import { correctVersion } from 'src/services/device/deviceInfo';
import { selectAppConfig } from 'src/store/config/selectors';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { compareVersions } from './compareVersions';

/** Shows a link to the app store instead of the client if the operator no longer supports this version. */
export function withForcedUpdate<Props extends object>(Client: ComponentType<Props>) {
  return function ClientOrUpdate(props: Props) {
    const { forced_update, minimum_version } = useSelector(selectAppConfig);
    // In some built-in settings, `forced_update` is an object. Only the value `true` forces an update.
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
  // On Android, the address is only an application id. It can't be opened, so `openDeeplink` opens the client's page in
  // the store instead.
  const address = isIos() ? TAVORIN_APPSTORE_LINK : TAVORIN_PLAYSTORE_BUNDLEID;
  void openDeeplink(address, TAVORIN_PLAYSTORE_BUNDLEID, '');
}
