import 'fake-indexeddb/auto';

/** Mocks the browser's storage, because these tests use the browser's variant of the platform layer. */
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
