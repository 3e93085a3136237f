/** Where the library keeps its texts. */
export abstract class LocalStorage {
  abstract read(key: string): Promise<string | null>;
  abstract put(key: string, value: string): Promise<void>;
}

/** How the library reads the fallback files that are built into the host. */
export abstract class FileReader {
  /** Gives null when there is no such file. */
  abstract read(path: string): Promise<string | null>;
}

/** For a host that has a storage of its own. It must give back a text unchanged. */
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

/** For a host that carries its fallback files with it. */
export abstract class CustomWebFileReader extends FileReader {
  abstract readFromFile(path: string): Promise<string | null | undefined> | null | undefined;

  async read(path: string): Promise<string | null> {
    return (await this.readFromFile(path)) ?? null;
  }
}
