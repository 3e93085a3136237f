import { FileAccessException } from 'cclib/ccException';
import { FileReader, LocalStorage } from './hostAdapters';

/** The default storage, for browsers. It accesses `localStorage` only when used, because other hosts don't have it. */
export class DefaultWebCacheResolver extends LocalStorage {
  async read(key: string): Promise<string> {
    return globalThis.localStorage?.getItem(key) ?? '';
  }

  async put(key: string, value: string): Promise<void> {
    globalThis.localStorage.setItem(key, value);
  }
}

/** Requests for local files have status 0, because no server responds to them. */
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
