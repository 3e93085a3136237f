import { StorageKeys } from './storageKeys';
import { storageService } from './storageService';

const listeners = new Set<(isActive: boolean) => void>();

/**
 * Whether logs are collected. The setting is stored on the device, and listeners are called at once when it changes.
 */
export const collectLogs = {
  read: async () => (await storageService.getItem(StorageKeys.COLLECT_LOGS).catch(() => null)) === 'true',
  async switchTo(isActive: boolean) {
    for (const listener of listeners) listener(isActive);
    await storageService.setItem(StorageKeys.COLLECT_LOGS, String(isActive));
  },
  onSwitched: (listener: (isActive: boolean) => void) => void listeners.add(listener),
};
