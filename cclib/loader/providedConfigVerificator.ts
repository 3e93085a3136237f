import { CcException, FileAccessException, FileNotFoundException } from 'cclib/ccException';
import type { CCLogger } from 'cclib/ccLogger';
import type { ConfigConfiguration, FallbackConfiguration } from 'cclib/configConfiguration';
import { FailureReason } from 'cclib/failureReason';
import { FailureSource, LoadError } from 'cclib/loadResult';
import { unsafeJson } from './decodeConfig';
import type { CCLocalStore } from './local/ccLocalStore';

const loadError = (failureReason: FailureReason) =>
  new LoadError({ source: FailureSource.FALLBACK_LOADER, failureReason });

/** Checks the host's fallback files, so that a developer learns about a broken one before it is needed. */
export class ProvidedConfigVerificator {
  constructor(
    private readonly logger: CCLogger,
    private readonly localStore: CCLocalStore,
  ) {}

  async checkConfig({ configType, fallbackConfiguration }: ConfigConfiguration): Promise<LoadError | null> {
    this.logger.logMessage(`Check provided configuration ${configType.name}`);
    return fallbackConfiguration && this.checkFallbackConfiguration(fallbackConfiguration);
  }

  private async checkFallbackConfiguration({ fileLocation }: FallbackConfiguration): Promise<LoadError | null> {
    let text: string | null;
    try {
      text = await this.localStore.loadFallbackFile(fileLocation);
    } catch (error) {
      return loadError(this.explainFailedRead(fileLocation, error));
    }
    try {
      // An empty file is not reported here: `FallbackLoader` rejects it when it loads it.
      if (text?.trim()) unsafeJson(text);
    } catch (error) {
      return loadError(
        new FailureReason.FallbackSerialisationFailed(
          `Fallback configuration: Something went wrong while trying to serialize the config.This might happen because of unsupported config content. ${error}`,
          error,
        ),
      );
    }
    this.logger.logMessage('Cache configuration check success ');
    return null;
  }

  /**
   * Returns the reason for an error that the library itself has thrown. An error of the host's file reader is thrown
   * again.
   */
  private explainFailedRead(fileLocation: string, error: unknown): FailureReason {
    if (error instanceof FileNotFoundException) {
      return new FailureReason.FallbackFileNotFoundFailed(
        `Fallback configuration : Asset was not fount at path ${fileLocation}. Please check asset path`,
        error,
      );
    }
    if (error instanceof FileAccessException) {
      return new FailureReason.FallbackConfigNotFound(
        `Fallback configuration: Something went wrong while trying to read from ${fileLocation}. Please check asset path and file ${error}`,
        error,
      );
    }
    if (error instanceof CcException) {
      return new FailureReason.FallbackConfigNotFound(
        `Fallback configuration: Something went wrong. Please check the exception message ${error}`,
        error,
      );
    }
    throw error;
  }
}
