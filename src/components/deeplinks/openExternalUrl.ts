import { openUrl } from 'src/platform/linking';
import { showToast } from 'src/platform/toast';
import { translate } from 'src/services/locale/translationSetup';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

/** Opens an address outside the client. If nothing can open it, the user gets a message. */
export const openExternalUrl = (address: string): Promise<void> =>
  openUrl(address).catch(() => {
    console.warn(`Don't know how to open URI: ${address}`);
    showToast(translate(SHARED_TEXT_KEYS.ERR_GENERIC_HEADER));
  });
