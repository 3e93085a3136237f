import { isIos } from 'src/platform/os';
import type { UserData } from 'src/services/data-manager/session';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { SWRVE_GUEST_LOG_IN, SWRVE_LOG_IN } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';

/**
 * Sends "Guest Log In" for the first session after a use as a guest, and "Log In" for every other one. A renewed token
 * counts as a new session, too. Rejects if the storage can't be read or written.
 */
export async function sendSignIn({ clientId }: UserData): Promise<void> {
  const wasGuest = (await storageService.getItem(StorageKeys.LOGIN_AS_GUEST)) === 'true';
  if (wasGuest) {
    trackingService.trackLogIn(SWRVE_GUEST_LOG_IN);
    await storageService.setItem(StorageKeys.LOGIN_AS_GUEST, 'false');
  } else {
    const type = isIos() && clientId?.includes('apple') ? 'Apple SSO' : 'VQ';
    trackingService.trackLogIn(SWRVE_LOG_IN, { type, apple_sso_state: '' });
  }
}
