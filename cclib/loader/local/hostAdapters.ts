/** The key-value storage of the library. */
export abstract class LocalStorage {
  abstract read(key: string): Promise<string | null>;
  abstract put(key: string, value: string): Promise<void>;
}

/** How the library reads the fallback files that are built into the host. */
export abstract class FileReader {
  /** Returns null if the file doesn't exist. */
  abstract read(path: string): Promise<string | null>;
}

/** Extend this to use the host's own storage. A stored text must come back unchanged. */
export abstract class CustomWebCacheProvider extends LocalStorage {
  abstract loadFromCache(key: string): Promise<string | null | undefined>;
  abstract saveToCache(key: string, value: string): Promise<unknown>;

  async read(key: string): Promise<string | null> {
    return (await this.loadFromCache(key)) ?? null;
  }

  async put(key: string, value: string): Promise<void> {
    await this.saveToCache(key, value);
  }
}

/** Extend this to read fallback files that are part of the host's build. */
export abstract class CustomWebFileReader extends FileReader {
  abstract readFromFile(path: string): Promise<string | null | undefined> | null | undefined;

  async read(path: string): Promise<string | null> {
    return (await this.readFromFile(path)) ?? null;
  }
}
