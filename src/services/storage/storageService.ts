import { keyValueStorage } from 'src/platform/keyValueStorage';

async function logErrors<Result>(operation: string, run: () => Promise<Result>): Promise<Result> {
  try {
    return await run();
  } catch (error) {
    console.warn(`StorageService ${operation} error`, error);
    throw error;
  }
}

/** The device's key-value storage. If an operation fails, the error is logged, and the promise rejects with it. */
export class StorageService {
  setItem(key: string, value: string): Promise<void> {
    return logErrors('setItem', () => keyValueStorage.setItem(key, value));
  }

  getItem(key: string): Promise<string | null> {
    return logErrors('getItem', () => keyValueStorage.getItem(key));
  }

  removeItem(key: string): Promise<void> {
    return logErrors('removeItem', () => keyValueStorage.removeItem(key));
  }
}

export const storageService = new StorageService();
