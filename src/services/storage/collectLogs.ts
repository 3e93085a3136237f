import { createEmitter } from 'src/platform/createEmitter';
import { StorageKeys } from './storageKeys';
import { storageService } from './storageService';

const switched = createEmitter<boolean>();

/**
 * Whether logs are collected. The setting is stored on the device, and listeners are called at once when it changes.
 */
export const collectLogs = {
  read: async () => (await storageService.getItem(StorageKeys.COLLECT_LOGS).catch(() => null)) === 'true',
  async switchTo(isActive: boolean) {
    switched.emit(isActive);
    await storageService.setItem(StorageKeys.COLLECT_LOGS, String(isActive));
  },
  onSwitched: switched.subscribe,
};
