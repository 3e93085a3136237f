/*
 * Reads the built-in file through the store, decodes it, and turns a missing registration, a
 * failed read, a missing file and a failed decoding into failures with different reasons. All of
 * them carry the source FALLBACK_LOADER, by which a caller can tell them from the errors of other
 * loaders in a chain.
 */
import type { CCLogger } from 'cclib/ccLogger';
import type { ConfigType, FallbackConfiguration } from 'cclib/configConfiguration';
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

const failure = (reason: FailureReason) => createLoadFailure(reason, FailureSource.FALLBACK_LOADER);

/** Loads the configuration that is built into the host. */
export class FallbackLoader implements ConfigLoader {
  readonly displayName = 'FallbackLoader';

  constructor(
    private readonly localStore: CCLocalStore,
    private readonly fallbackConfiguration: FallbackConfiguration | null,
    private readonly decoder: DocumentDecoder,
    private readonly logger: CCLogger,
  ) {}

  async loadConfig(type: ConfigType): Promise<InternalLoadResult> {
    this.logger.logMessage(`load provided config by type ${type.name}`);
    // No file was registered for this type. A registered file that can't be found gets
    // FallbackConfigNotFound further down.
    if (!this.fallbackConfiguration) return failure(new FailureReason.ConfigurationNotFound());
    let text: string | null;
    try {
      text = await this.localStore.loadFallbackFile(this.fallbackConfiguration.fileLocation);
    } catch (error) {
      // A host's file reader may throw anything. Catching it here keeps the promise of
      // ConfigLoader that a load never rejects.
      return failure(new FailureReason.UnknownError(error));
    }
    this.logger.logMessage(`load provided config by type ${type.name}`);
    // A missing file (null) and an empty one are treated alike. A text of blanks only passes this
    // check and is left to the decoder.
    if (!text) {
      this.logger.logError('Loading of cached config canceled - cached config is null or empty');
      return failure(new FailureReason.FallbackConfigNotFound());
    }
    return this.decodeFallbackConfig(type, text);
  }

  private decodeFallbackConfig(type: ConfigType, text: string): InternalLoadResult {
    try {
      // The decoder works synchronously, so this try block catches its errors without an await.
      return createLoadSuccess(this.decoder(text), type, LoadSource.LOCAL_FALLBACK, null);
    } catch (error) {
      this.logger.logError(`Config serialisation failed ${textOf(error)}`);
      return failure(new FailureReason.SerializationError(error));
    }
  }
}
