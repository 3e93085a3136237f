import { isIos } from 'src/platform/os';
import type { UserData } from 'src/services/data-manager/session';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';
import { SWRVE_GUEST_LOG_IN, SWRVE_LOG_IN } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';

/**
 * Reports a sign-in. If the client was used as a guest before, the event is "Guest Log In" instead of "Log In". Rejects
 * if the storage can't be read or written.
 */
export async function sendSignIn({ clientId }: UserData): Promise<void> {
  const wasGuest = (await storageService.getItem(StorageKeys.LOGIN_AS_GUEST)) === 'true';
  if (wasGuest) {
    trackingService.track(SWRVE_GUEST_LOG_IN);
    await storageService.setItem(StorageKeys.LOGIN_AS_GUEST, 'false');
  } else {
    const type = isIos() && clientId?.includes('apple') ? 'Apple SSO' : 'VQ';
    trackingService.track(SWRVE_LOG_IN, { type, apple_sso_state: '' });
  }
}
