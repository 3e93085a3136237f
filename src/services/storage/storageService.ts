import { keyValueStorage } from 'src/platform/keyValueStorage';

async function noted<Result>(operation: string, run: () => Promise<Result>): Promise<Result> {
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
    return noted('setItem', () => keyValueStorage.setItem(key, value));
  }

  getItem(key: string): Promise<string | null> {
    return noted('getItem', () => keyValueStorage.getItem(key));
  }

  removeItem(key: string): Promise<void> {
    return noted('removeItem', () => keyValueStorage.removeItem(key));
  }
}

export const storageService = new StorageService();
