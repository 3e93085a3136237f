import { BaseCCLib } from './baseCCLib';
import type { CCLogger } from './ccLogger';
import { ConfigType, type TokenHashStrategy } from './configConfiguration';
import { InternetHandler } from './connection/internetHandler';
import { DisplayConditionResolver } from './filters/displayConditionResolver';
import { ConfigRepository } from './loader/configRepository';
import type { FileReader, LocalStorage } from './loader/local/hostAdapters';
import { DefaultWebCacheResolver, WebFileReader } from './loader/local/webDefaults';
import type { ApiResolver } from './loader/remote/apiResolver';
import { AxiosApiResolver } from './loader/remote/axiosApiResolver';
import { RemoteDataSource } from './loader/remote/remoteDataSource';
import { WebInternetChecker } from './loader/remote/webInternetChecker';
import type { CCResult } from './loadResult';

export interface CCLibSettings {
  readonly baseUrl: string;
  readonly configPath: string;
  /** `safeMode` and `preview` are off by default here. `CCLibBuilder` turns both on. */
  readonly safeMode?: boolean;
  readonly preview?: boolean;
  readonly requestTimeoutMs: number;
  readonly conditionResolver?: DisplayConditionResolver;
  readonly apiResolver?: ApiResolver;
  readonly cacheResolver?: LocalStorage;
  readonly fileReader?: FileReader;
  readonly tokenHashStrategy: TokenHashStrategy;
  readonly logger: CCLogger;
}

/**
 * Calls `task` and returns its promise. If `task` throws an error before it returns one, the result is a rejected
 * promise.
 */
const startTask = <T>(task: () => Promise<T>): Promise<T> => Promise.resolve().then(task);

/** Loads the configurations that a host registers. None of them stays in memory: each call loads again. */
export class CCLib extends BaseCCLib {
  protected readonly configRepository: ConfigRepository;

  constructor(settings: CCLibSettings) {
    const { baseUrl, logger } = settings;
    super(settings.conditionResolver ?? new DisplayConditionResolver(), logger);
    this.configRepository = new ConfigRepository({
      baseUrl,
      remoteDataSource: new RemoteDataSource(
        settings.apiResolver ?? new AxiosApiResolver(logger),
        baseUrl,
        settings.configPath,
        settings.preview ?? false,
        settings.requestTimeoutMs,
        logger,
      ),
      cacheResolver: settings.cacheResolver ?? new DefaultWebCacheResolver(),
      fileReader: settings.fileReader ?? new WebFileReader(),
      tokenHashStrategy: settings.tokenHashStrategy,
      safeMode: settings.safeMode ?? false,
      logger,
      internetChecker: new WebInternetChecker(logger, new InternetHandler(0)),
    });
  }

  /**
   * Requests the configuration from the service. If that fails, it loads the stored copy, or else the fallback file. A
   * failure is returned as a result.
   */
  load(type: ConfigType = ConfigType.MAIN): Promise<CCResult> {
    return this.startLoad(() => this.loadConfig(type));
  }

  /**
   * Like `load`, but tries the stored copy first. Call it after the condition resolver has changed, to convert the same
   * document again.
   */
  applyNewConditions(type: ConfigType = ConfigType.MAIN): Promise<CCResult> {
    return this.startLoad(() => this.loadCachedConfig(type));
  }

  /**
   * Loads the stored copy, or the fallback file if there is no usable copy. This function never sends a request, so it
   * suits callers that can't wait for a response.
   */
  loadStored(type: ConfigType = ConfigType.MAIN): Promise<CCResult> {
    return this.startLoad(() => this.loadStoredConfig(type));
  }

  hasPasscode(): Promise<boolean> {
    return startTask(() => this.configRepository.hasPasscode());
  }

  validatePasscode(password: string): Promise<boolean> {
    return startTask(async () => (await this.configRepository.loadSecretPasscode()) === password);
  }

  private startLoad(task: () => Promise<CCResult>): Promise<CCResult> {
    return startTask(task).catch((error: unknown) => {
      if (error instanceof Error) return this.unknownFailure(error);
      throw error;
    });
  }
}
