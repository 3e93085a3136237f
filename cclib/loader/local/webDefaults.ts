import { FileAccessException } from 'cclib/ccException';
import { FileReader, LocalStorage } from './hostAdapters';

/** Serves hosts with a browser's storage. Both operations ask for it when used, since other hosts lack it. */
export class DefaultWebCacheResolver extends LocalStorage {
  async read(key: string): Promise<string> {
    return globalThis.localStorage?.getItem(key) ?? '';
  }

  async put(key: string, value: string): Promise<void> {
    globalThis.localStorage.setItem(key, value);
  }
}

/** Local file addresses answer without a server, and so with status 0. */
const READABLE_STATUSES = [200, 0];

export class WebFileReader extends FileReader {
  async read(path: string): Promise<string | null> {
    try {
      const request = new XMLHttpRequest();
      request.open('GET', path, false);
      request.send();
      return READABLE_STATUSES.includes(request.status) ? request.responseText : null;
    } catch (error) {
      throw new FileAccessException(`Could not read ${path}`, error);
    }
  }
}
