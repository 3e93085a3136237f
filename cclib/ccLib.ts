import type { CCLogger } from './ccLogger';
import { type ConfigConfiguration, ConfigType, ConfigVariant, type TokenHashStrategy } from './configConfiguration';
import { InternetHandler } from './connection/internetHandler';
import { FailureReason } from './failureReason';
import type { DisplayConditionResolver } from './filters/displayConditionResolver';
import { ConfigRepository } from './loader/configRepository';
import type { FileReader, LocalStorage } from './loader/local/hostAdapters';
import { DefaultWebCacheResolver, WebFileReader } from './loader/local/webDefaults';
import type { ApiResolver } from './loader/remote/apiResolver';
import { AxiosApiResolver } from './loader/remote/axiosApiResolver';
import { RemoteDataSource } from './loader/remote/remoteDataSource';
import { WebInternetChecker } from './loader/remote/webInternetChecker';
import { CCResult, ConfigResponse, FailureSource, InternalLoadResult, LoadError } from './loadResult';
import { toCcConfig } from './model/convert/toCcConfig';
import { transformConfig } from './model/convert/transformConfig';
import { validateConfig } from './validateConfig';

export interface CCLibSettings {
  readonly baseUrl: string;
  readonly configPath: string;
  readonly safeMode: boolean;
  readonly preview: boolean;
  readonly requestTimeoutMs: number;
  readonly conditionResolver: DisplayConditionResolver;
  readonly apiResolver: ApiResolver | null;
  readonly cacheResolver: LocalStorage | null;
  readonly fileReader: FileReader | null;
  readonly tokenHashStrategy: TokenHashStrategy;
  readonly logger: CCLogger;
}

/** Every operation that waits starts after its caller's code has returned. */
const startTask = <T>(task: () => Promise<T>): Promise<T> => Promise.resolve().then(task);

/** Loads the configurations that a host registers. It holds none of them: each request goes to the loaders again. */
export class CCLib {
  /** Decides what the user sees; read anew by every conversion. */
  conditionResolver: DisplayConditionResolver;
  readonly logger: CCLogger;
  private readonly configRepository: ConfigRepository;

  constructor(settings: CCLibSettings) {
    const { baseUrl, logger } = settings;
    this.conditionResolver = settings.conditionResolver;
    this.logger = logger;
    this.configRepository = new ConfigRepository({
      baseUrl,
      remoteDataSource: new RemoteDataSource(
        settings.apiResolver ?? new AxiosApiResolver(logger),
        baseUrl,
        settings.configPath,
        settings.preview,
        settings.requestTimeoutMs,
        logger,
      ),
      cacheResolver: settings.cacheResolver ?? new DefaultWebCacheResolver(),
      fileReader: settings.fileReader ?? new WebFileReader(),
      tokenHashStrategy: settings.tokenHashStrategy,
      safeMode: settings.safeMode,
      logger,
      internetChecker: new WebInternetChecker(logger, new InternetHandler(0)),
    });
  }

  /** Asks the service first, then the stored copy, then the fallback file. Failures arrive as a result. */
  load(type: ConfigType = ConfigType.MAIN): Promise<CCResult> {
    return startTask(() => this.loadAndConvert(type, false));
  }

  /** Takes the stored copy first: for converting it again after the resolver has changed. */
  applyNewConditions(type: ConfigType = ConfigType.MAIN): Promise<CCResult> {
    return startTask(() => this.loadAndConvert(type, true));
  }

  hasPasscode(): Promise<boolean> {
    return startTask(() => this.configRepository.hasPasscode());
  }

  validatePasscode(password: string): Promise<boolean> {
    return startTask(async () => (await this.configRepository.loadSecretPasscode()) === password);
  }

  getVersion(): string {
    return '1.4.133';
  }

  registerConfig(configuration: ConfigConfiguration): void {
    this.configRepository.registerConfig(configuration);
  }

  setPreview(preview: boolean): void {
    this.configRepository.setPreview(preview);
  }

  updateBaseUrl(url: string): void {
    this.configRepository.updateBaseUrl(url);
  }

  updateConditionResolver(resolver: DisplayConditionResolver): void {
    this.conditionResolver = resolver;
  }

  private async loadAndConvert(type: ConfigType, cacheFirst: boolean): Promise<CCResult> {
    try {
      const result = await this.configRepository.loadConfig(type, ConfigVariant.REMOTE, cacheFirst);
      return result instanceof InternalLoadResult.Success
        ? await this.handleSuccessfulConfigLoad(result, type)
        : new CCResult.Failure({ errors: result.errors });
    } catch (error) {
      if (!(error instanceof Error)) {
        throw error;
      }
      const failureReason = new FailureReason.UnknownError(error);
      return new CCResult.Failure({ errors: [new LoadError({ source: FailureSource.UNKNOWN, failureReason })] });
    }
  }

  private async handleSuccessfulConfigLoad(
    { internalConfigResponse, errors }: InstanceType<typeof InternalLoadResult.Success>,
    type: ConfigType,
  ): Promise<CCResult> {
    const { config, ...origin } = internalConfigResponse;
    transformConfig(config, this.configRepository.baseUrl, this.configRepository.getConfiguration(type));
    const configResponse = new ConfigResponse({
      ...origin,
      config: toCcConfig(config, this.conditionResolver, this.logger),
    });
    const failureReason = validateConfig(configResponse, this.logger, type);
    if (!failureReason || configResponse.configVariant !== ConfigVariant.REMOTE) {
      return new CCResult.Success({ configResponse, errors });
    }
    this.logger.logMessage('Invalid configuration -> fallback config loading');
    return this.loadLocalConfig(type, [...errors, new LoadError({ source: FailureSource.GENERAL, failureReason })]);
  }

  /** A fallback file that loads makes up for the earlier errors, so they are only told when it does not. */
  private async loadLocalConfig(type: ConfigType, earlierErrors: readonly LoadError[]): Promise<CCResult> {
    const result = await this.configRepository.loadConfig(ConfigType.MAIN, ConfigVariant.PROVIDED);
    return result instanceof InternalLoadResult.Success
      ? this.handleSuccessfulConfigLoad(result, type)
      : new CCResult.Failure({ errors: [...earlierErrors, ...result.errors] });
  }
}
