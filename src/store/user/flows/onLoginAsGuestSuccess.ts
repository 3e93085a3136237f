import { call } from 'redux-saga/effects';
import { warn } from 'src/platform/logger';
import { StorageKeys } from 'src/services/storage/storageKeys';
import { storageService } from 'src/services/storage/storageService';

/**
 * Stores on the device that the viewer was a guest. Tracking reads this at the next sign-in, which it then reports
 * differently.
 */
export function* onLoginAsGuestSuccess() {
  try {
    yield call([storageService, storageService.setItem], StorageKeys.LOGIN_AS_GUEST, 'true');
  } catch (error) {
    warn('onLoginAsGuestSuccess', error);
  }
}
