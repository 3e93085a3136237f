/*
 * Gives the loaders one interface for stored values and fallback files, with two implementations
 * behind it. The online one maps each operation to a fixed key of the host's storage. The offline
 * one has no storage: it logs a warning, reads null and drops writes, so callers need no special
 * case. Both read fallback files through the same FileReader, and createCCLocalStore chooses
 * between them by type.
 */
import type { CCLogger } from 'cclib/ccLogger';
import { ConfigType } from 'cclib/configConfiguration';
import type { FileReader, LocalStorage } from './hostAdapters';

/** Stores the last good response for one configuration type, and reads the host's fallback files. */
export interface CCLocalStore {
  /**
   * Depending on the storage, a missing value is null or an empty text: DefaultWebCacheResolver
   * returns the latter. Callers have to treat both as absent.
   */
  loadStoredConfig(): Promise<string | null>;
  updateConfig(body: string): Promise<void>;
  /**
   * The path goes to the file reader as it is. The stored values and their keys play no part in
   * this.
   */
  loadFallbackFile(path: string): Promise<string | null>;
  loadLastUpdateTime(): Promise<string | null>;
  updateLastUpdateTime(time: string): Promise<void>;
  updateETag(eTag: string): Promise<void>;
  loadETag(): Promise<string | null>;
  loadPasscode(): Promise<string | null>;
  updatePasscode(passcode: string): Promise<void>;
  loadPreToken(): Promise<string | null>;
  /**
   * Stores the hash of the pre-token (see `generateStringPreToken`). The pre-token itself contains the API key and is
   * never stored.
   */
  updatePreToken(fingerprint: string): Promise<void>;
}

interface StoreKeys {
  readonly config: string;
  readonly eTag: string;
  readonly lastUpdate: string;
  readonly passcode: string;
  readonly preToken: string;
}

/**
 * These names are the keys under which hosts have already stored data. After renaming one, the old
 * value would no longer be found.
 */
const MAIN_KEYS: StoreKeys = {
  config: 'default_config',
  eTag: 'etag_key',
  lastUpdate: 'default_config_last_update',
  passcode: 'passcode_key',
  preToken: 'pretoken_key',
};

/**
 * Each key differs from its counterpart in MAIN_KEYS, because both sets share one storage. With a
 * common key, one type would overwrite the document or the ETag of the other.
 */
const INITIAL_KEYS: StoreKeys = {
  config: 'initial_default_config',
  eTag: 'initial_etag_key',
  lastUpdate: 'initial_config_last_update',
  passcode: 'initial_passcode_key',
  preToken: 'initial_pretoken_key',
};

class OnlineLocalDataSource implements CCLocalStore {
  constructor(
    private readonly keys: StoreKeys,
    private readonly storage: LocalStorage,
    private readonly fileReader: FileReader,
    private readonly logger: CCLogger,
  ) {}

  /**
   * As arrow functions, these members keep their `this` when they are passed on as plain
   * functions. They read the keys only when called, by which time the constructor has set them.
   */
  loadStoredConfig = () => this.read('load cached config', this.keys.config);
  updateConfig = (body: string) => this.write('update config', this.keys.config, body);
  loadLastUpdateTime = () => this.read('load last update time', this.keys.lastUpdate);
  updateLastUpdateTime = (time: string) => this.write('update last update time', this.keys.lastUpdate, time);
  updateETag = (eTag: string) => this.write('update etag', this.keys.eTag, eTag);
  loadETag = () => this.read('load etag', this.keys.eTag);
  loadPasscode = () => this.read('load passcode', this.keys.passcode);
  updatePasscode = (passcode: string) => this.write('update passcode', this.keys.passcode, passcode);
  loadPreToken = () => this.read('load PreToken', this.keys.preToken);
  updatePreToken = (fingerprint: string) => this.write('update preToken', this.keys.preToken, fingerprint);

  loadFallbackFile(path: string): Promise<string | null> {
    this.logger.logMessage('load fallback config');
    return this.fileReader.read(path);
  }

  /**
   * Being async, this also turns an error that the storage throws directly into a rejected
   * promise.
   */
  private async read(message: string, key: string): Promise<string | null> {
    this.logger.logMessage(message);
    return this.storage.read(key);
  }

  /**
   * The storage may throw an error before it returns a promise. Because this function is async, such an error only
   * rejects the promise of this write, and the caller still starts its other writes.
   */
  private async write(message: string, key: string, value: string): Promise<void> {
    this.logger.logMessage(message);
    return this.storage.put(key, value);
  }
}

/**
 * The members take no parameters, which TypeScript accepts for the interface; the values passed to
 * them are ignored.
 */
class OfflineLocalDataSource implements CCLocalStore {
  constructor(
    private readonly fileReader: FileReader,
    private readonly logger: CCLogger,
  ) {}

  loadStoredConfig = () => this.nothing('Cached config is not available');
  /**
   * The promise resolves although nothing is stored, so a caller can't tell from it whether the
   * value was kept.
   */
  updateConfig = () => this.ignore('Update config is not supported');
  loadLastUpdateTime = () => this.nothing('Last update time is not available');
  updateLastUpdateTime = () => this.ignore('Update last update time is not supported');
  updateETag = () => this.ignore('Update ETag is not supported');
  loadETag = () => this.nothing('ETag is not available');
  loadPasscode = () => this.nothing('Passcode is not available');
  updatePasscode = () => this.ignore('Update passcode is not supported');
  loadPreToken = () => this.nothing('Pre-token is not available');
  updatePreToken = () => this.ignore('Update pre-token is not supported');

  /**
   * The one operation that does real work offline; the chain for OFFLINE consists of the fallback
   * loader alone.
   */
  loadFallbackFile(path: string): Promise<string | null> {
    this.logger.logMessage(`Offline mode: Loading fallback config from path: ${path}`);
    return this.fileReader.read(path);
  }

  private async nothing(warning: string): Promise<null> {
    await this.ignore(warning);
    return null;
  }

  private async ignore(warning: string): Promise<void> {
    this.logger.logWarning(`Offline mode: ${warning}`);
  }
}

/**
 * Types are compared by identity. Every type other than OFFLINE and MAIN gets INITIAL_KEYS, so a
 * further online type would need its own key set to avoid sharing these entries.
 */
export const createCCLocalStore = (
  type: ConfigType,
  storage: LocalStorage,
  fileReader: FileReader,
  logger: CCLogger,
): CCLocalStore =>
  type === ConfigType.OFFLINE
    ? new OfflineLocalDataSource(fileReader, logger)
    : new OnlineLocalDataSource(type === ConfigType.MAIN ? MAIN_KEYS : INITIAL_KEYS, storage, fileReader, logger);
