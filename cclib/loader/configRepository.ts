/*
 * Entry point for loading a configuration: a load looks up what was registered for the type,
 * builds a new chain of loaders around the type's store, and runs it. Registration therefore has
 * to come before the load. The errors in the chain's result are then used once more, to decide
 * whether the stored ETag must go. The passcode methods work on the MAIN store alone. Base URL and
 * preview are passed on to the shared RemoteDataSource, so a change affects later requests of
 * whichever type.
 */
import { ConfigurationException } from 'cclib/ccException';
import type { CCLogger } from 'cclib/ccLogger';
import { type ConfigConfiguration, ConfigType, ConfigVariant, type TokenHashStrategy } from 'cclib/configConfiguration';
import { FailureReason } from 'cclib/failureReason';
import { createLoadFailure, FailureSource, InternalLoadResult, type LoadError, LoadSource } from 'cclib/loadResult';
import { CacheLoader } from './cacheLoader';
import { ChainConfigLoader } from './chainConfigLoader';
import type { ConfigLoader } from './configLoader';
import { safeJson, unsafeJson } from './decodeConfig';
import { FallbackLoader } from './fallbackLoader';
import { type CCLocalStore, createCCLocalStore } from './local/ccLocalStore';
import type { FileReader, LocalStorage } from './local/hostAdapters';
import { ProvidedConfigVerificator } from './providedConfigVerificator';
import type { RemoteDataSource } from './remote/remoteDataSource';
import { RemoteLoader } from './remote/remoteLoader';
import type { WebInternetChecker } from './remote/webInternetChecker';
import { decryptPasscode } from './secretPasswordCrypto';

interface RepositoryParts {
  readonly baseUrl: string;
  readonly remoteDataSource: RemoteDataSource;
  readonly cacheResolver: LocalStorage;
  readonly fileReader: FileReader;
  readonly tokenHashStrategy: TokenHashStrategy;
  /** If off, documents are decoded strictly and every registered fallback file is checked before each load. */
  readonly safeMode: boolean;
  readonly logger: CCLogger;
  readonly internetChecker: WebInternetChecker;
}

/**
 * Returns true if the service has responded with "not modified" although the stored copy can't be loaded. This is the
 * case if the cache loader has failed, the remote loader has reported no failure, and there is still no new document.
 */
function storedCopyIsLost(result: InternalLoadResult): boolean {
  const failed = (source: FailureSource) => result.errors.some((error) => error.source === source);
  const isFresh = result instanceof InternalLoadResult.Success && result.loadedFrom === LoadSource.NEW_REMOTE;
  // Example: remote adds no error, cache adds a CACHED_LOADER error, and the fallback succeeds
  // with LOCAL_FALLBACK, which gives true. If remote had also reported an error, the result is
  // false and the ETag stays. With the cache first, a cache error followed by a NEW_REMOTE success
  // gives false too, because the ETag then belongs to the new document.
  return failed(FailureSource.CACHED_LOADER) && !failed(FailureSource.REMOTE_LOADER) && !isFresh;
}

/** Holds the registered configurations and their stores, and chooses the loaders for each load. */
export class ConfigRepository {
  baseUrl: string;
  private readonly configurations = new Map<ConfigType, ConfigConfiguration>();
  private readonly localStores: ReadonlyMap<ConfigType, CCLocalStore>;

  constructor(private readonly parts: RepositoryParts) {
    this.baseUrl = parts.baseUrl;
    // Creates a store for each type up front, whether or not the type is ever registered. The
    // non-null assertion in getLocalStorage relies on this.
    this.localStores = new Map(
      ConfigType.values().map((type) => [
        type,
        createCCLocalStore(type, parts.cacheResolver, parts.fileReader, parts.logger),
      ]),
    );
  }

  registerConfig(configuration: ConfigConfiguration): void {
    // A second registration for the same type replaces the first one.
    this.configurations.set(configuration.configType, configuration);
  }

  getConfiguration(type: ConfigType): ConfigConfiguration | null {
    return this.configurations.get(type) ?? null;
  }

  setPreview(preview: boolean): void {
    this.parts.remoteDataSource.preview = preview;
  }

  updateBaseUrl(url: string): void {
    this.baseUrl = url;
    // The data source builds its request address from its own field, so changing only the field of
    // this class would leave requests on the old address.
    this.parts.remoteDataSource.baseUrl = url;
  }

  async loadConfig(
    type: ConfigType,
    variant: ConfigVariant = ConfigVariant.REMOTE,
    cacheFirst = false,
  ): Promise<InternalLoadResult> {
    const configuration = this.getConfiguration(type);
    // An unregistered type is returned as a failure, not thrown. No loader has run yet, hence the
    // source UNKNOWN.
    if (!configuration) return createLoadFailure(new FailureReason.ConfigurationNotFound(), FailureSource.UNKNOWN);
    const localStore = this.getLocalStorage(type);
    if (!this.parts.safeMode) {
      // The check covers the files of all registered configurations, so a broken file of another
      // type also stops this load. One store is enough for it, because fallback files are read by
      // path and not by a key of the type.
      const errors = await this.checkProvidedConfigurations(localStore);
      if (errors.length > 0) return new InternalLoadResult.Failure({ errors });
    }
    const chain = this.createConfigChainLoader(configuration, localStore, variant, cacheFirst);
    const result = await chain.loadConfig(type);
    // Runs after the whole chain, because only the combined errors show whether the stored copy
    // failed. It changes nothing in the result that is returned.
    if (storedCopyIsLost(result)) await this.clearETag(localStore);
    return result;
  }

  async hasPasscode(): Promise<boolean> {
    return Boolean(await this.getLocalStorage(ConfigType.MAIN).loadPasscode());
  }

  async loadSecretPasscode(): Promise<string | null> {
    const passcode = await this.getLocalStorage(ConfigType.MAIN).loadPasscode();
    const apiKey = this.getMainConfigurationApiKey();
    if (!passcode || !apiKey) {
      this.parts.logger.logError('Passcode could not be decode due to empty or null keys');
      return null;
    }
    return decryptPasscode(passcode, apiKey, this.parts.logger);
  }

  private getMainConfigurationApiKey(): string | undefined {
    // Uses only the first API key. Without a MAIN configuration, a remote part or a key this is
    // undefined, and loadSecretPasscode then returns null.
    return this.getConfiguration(ConfigType.MAIN)?.remoteConfiguration?.apiKeys()[0];
  }

  private getLocalStorage(type: ConfigType): CCLocalStore {
    return this.localStores.get(type)!;
  }

  private createConfigChainLoader(
    { configType, remoteConfiguration, fallbackConfiguration }: ConfigConfiguration,
    localStore: CCLocalStore,
    variant: ConfigVariant,
    cacheFirst: boolean,
  ): ChainConfigLoader {
    const { logger, remoteDataSource, tokenHashStrategy, internetChecker } = this.parts;
    // All three loaders get the same decoder, so one load never mixes lenient and strict decoding.
    const decoder = this.parts.safeMode ? safeJson : unsafeJson;
    const cache = new CacheLoader(localStore, remoteConfiguration, decoder, logger);
    const fallback = new FallbackLoader(localStore, fallbackConfiguration, decoder, logger);
    const remote = new RemoteLoader(
      remoteDataSource,
      localStore,
      remoteConfiguration,
      tokenHashStrategy,
      internetChecker,
      decoder,
      logger,
    );

    // The order of these checks matters. OFFLINE comes first and ignores both the variant and
    // cacheFirst. After that, cacheFirst wins over the variant: PROVIDED with cacheFirst still
    // reads the cache, but has no remote loader and so doesn't request a document.
    const inOrder = (): ConfigLoader[] => {
      if (configType === ConfigType.OFFLINE) return [fallback];
      if (cacheFirst) return variant === ConfigVariant.PROVIDED ? [cache, fallback] : [cache, remote, fallback];
      if (variant === ConfigVariant.PROVIDED) return [fallback];
      if (variant === ConfigVariant.REMOTE) return [remote, cache, fallback];
      // Reached only without cacheFirst. No caller in this class catches it, so loadConfig rejects
      // here instead of returning a failure.
      throw new ConfigurationException(
        `Unsupported loading combination for config type ${configType.name} and variant ${variant.name}`,
      );
    };
    return new ChainConfigLoader(logger, inOrder());
  }

  private async checkProvidedConfigurations(localStore: CCLocalStore): Promise<LoadError[]> {
    const verificator = new ProvidedConfigVerificator(this.parts.logger, localStore);
    const errors: LoadError[] = [];
    for (const configuration of this.configurations.values()) {
      // Goes on after an error, so that one load reports all broken files together. An error of
      // the host's own file reader is thrown again by the verificator and rejects the load.
      const error = await verificator.checkConfig(configuration);
      if (error) errors.push(error);
    }
    return errors;
  }

  /**
   * Deletes the ETag of a stored copy that can't be loaded. Otherwise the service would always respond with "not
   * modified", and every start would use the built-in file until the document changes.
   */
  private async clearETag(localStore: CCLocalStore): Promise<void> {
    try {
      await localStore.updateETag('');
    } catch (error) {
      // A failed write is only logged, so the caller still gets the configuration that was loaded.
      this.parts.logger.logError('Could not update config.', error);
    }
  }
}
