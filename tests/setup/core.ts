import 'fake-indexeddb/auto';

/** The browser's storage, for the browser variants of the platform layer that these tests run on. */
class MemoryStorage {
  private readonly entries = new Map<string, string>();
  get length() {
    return this.entries.size;
  }
  key = (index: number) => [...this.entries.keys()][index] ?? null;
  getItem = (key: string) => this.entries.get(key) ?? null;
  setItem = (key: string, value: string) => void this.entries.set(key, String(value));
  removeItem = (key: string) => void this.entries.delete(key);
  clear = () => this.entries.clear();
}

Object.defineProperty(globalThis, 'localStorage', { value: new MemoryStorage(), configurable: true });
