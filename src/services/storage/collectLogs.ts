import { StorageKeys } from './storageKeys';
import { storageService } from './storageService';

const listeners = new Set<(isActive: boolean) => void>();

/** Whether logs are collected. Kept between runs; those who collect hear of a switch at once. */
export const collectLogs = {
  read: async () => (await storageService.getItem(StorageKeys.COLLECT_LOGS).catch(() => null)) === 'true',
  async switchTo(isActive: boolean) {
    for (const listener of listeners) listener(isActive);
    await storageService.setItem(StorageKeys.COLLECT_LOGS, String(isActive));
  },
  onSwitched: (listener: (isActive: boolean) => void) => void listeners.add(listener),
};
