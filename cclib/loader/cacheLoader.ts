/*
 * Turns the stored response into a load result in three steps: compare the fingerprint of the
 * request settings, read the body, then decode it. Each step can end the load with its own failure
 * reason, and errors thrown during these steps become failures, so the caller can go by the
 * result.
 */
import type { CCLogger } from 'cclib/ccLogger';
import type { ConfigType, RemoteConfiguration } from 'cclib/configConfiguration';
import { FailureReason } from 'cclib/failureReason';
import {
  createLoadFailure,
  createLoadSuccess,
  FailureSource,
  type InternalLoadResult,
  LoadSource,
} from 'cclib/loadResult';
import { textOf } from 'cclib/model/valueRecord';
import type { ConfigLoader } from './configLoader';
import type { DocumentDecoder } from './decodeConfig';
import type { CCLocalStore } from './local/ccLocalStore';
import { fingerprintOf, generateStringPreToken } from './remote/requestToken';

const failure = (reason: FailureReason) => createLoadFailure(reason, FailureSource.CACHED_LOADER);

/**
 * Null means that no time is stored and is passed on. Other texts must be plain decimals, so ''
 * and '1e3' throw; `Number('')` alone would give 0, a plausible but false time.
 */
function toTime(stored: string | null): number | null {
  if (stored === null) return null;
  if (!/^\d+(\.\d+)?$/.test(stored)) throw new RangeError('The stored time of the last update is not a number');
  return Number(stored);
}

/**
 * Loads the stored copy of the last good response. It isn't used if it was requested with another API key or other
 * headers.
 */
export class CacheLoader implements ConfigLoader {
  readonly displayName = 'CacheLoader';

  constructor(
    private readonly localStore: CCLocalStore,
    private readonly remoteConfiguration: RemoteConfiguration | null,
    private readonly decoder: DocumentDecoder,
    private readonly logger: CCLogger,
  ) {}

  async loadConfig(type: ConfigType): Promise<InternalLoadResult> {
    this.logger.logMessage(`load cached remote config by type ${type.name}`);
    if (!this.remoteConfiguration) return failure(new FailureReason.ConfigurationNotFound());
    try {
      const storedFingerprint = await this.localStore.loadPreToken();
      // Only a stored fingerprint that differs ends the load; if none is stored, the load
      // continues.
      if (storedFingerprint && storedFingerprint !== fingerprintOf(generateStringPreToken(this.remoteConfiguration))) {
        this.logger.logError('Loading of cached config canceled - cached config tag is different');
        return failure(new FailureReason.CacheLoadTokenMismatch());
      }
      // The `await` is needed here: without it, a rejection would bypass the `catch` below.
      return await this.loadCachedConfig(type);
    } catch (error) {
      this.logger.logError('Loading config failed to to unknown exception', error);
      return failure(new FailureReason.UnknownError(error));
    }
  }

  private async loadCachedConfig(type: ConfigType): Promise<InternalLoadResult> {
    this.logger.logMessage('pre token match - load from cache');
    let body: string | null;
    try {
      body = await this.localStore.loadStoredConfig();
    } catch (error) {
      // Passing undefined keeps the default message while the storage error is still attached.
      return failure(new FailureReason.CacheConfigNotFound(undefined, error));
    }
    // An empty text counts as a missing copy and never reaches the decoder.
    if (!body) {
      this.logger.logError('Loading of cached config canceled - cached config is null or empty');
      return failure(new FailureReason.CacheConfigNotFound());
    }
    return this.decodeCachedConfig(type, body);
  }

  private async decodeCachedConfig(type: ConfigType, body: string): Promise<InternalLoadResult> {
    this.logger.logMessage('Deserialize cached config');
    // The async wrapper turns an exception thrown directly by the decoder into a rejection.
    // `Promise.all` then handles both operations, and a failed read of the time can't become an
    // unhandled rejection. The read is listed first so that it is already under way when decoding
    // starts.
    try {
      // Decoding takes the longest, so the time of the last update is read from the storage at the same time.
      const [storedTime, config] = await Promise.all([
        this.localStore.loadLastUpdateTime(),
        (async () => this.decoder(body))(),
      ]);
      // A malformed time throws here, so the load fails with `SerializationError` even though the
      // document was decoded.
      const lastUpdate = toTime(storedTime);
      this.logger.logMessage('Cached config loaded with success');
      // This source makes `createLoadSuccess` mark the result as the remote variant, with `isNew`
      // false.
      return createLoadSuccess(config, type, LoadSource.CACHED_REMOTE, lastUpdate);
    } catch (error) {
      this.logger.logError(`Config serialisation failed ${textOf(error)}`);
      return failure(new FailureReason.SerializationError(error));
    }
  }
}
