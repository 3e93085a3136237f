import type { CCLogger } from './ccLogger';
import { type ConfigConfiguration, ConfigType, ConfigVariant } from './configConfiguration';
import { FailureReason } from './failureReason';
import type { DisplayConditionResolver } from './filters/displayConditionResolver';
import type { ConfigRepository } from './loader/configRepository';
import { CCResult, ConfigResponse, FailureSource, InternalLoadResult, LoadError } from './loadResult';
import { toCcConfig } from './model/convert/toCcConfig';
import { transformConfig } from './model/convert/transformConfig';
import { validateConfig } from './validateConfig';

/**
 * Loads configurations and converts them into the public model. If the MAIN configuration from the service is invalid,
 * the built-in file replaces it.
 */
export abstract class BaseCCLib {
  protected abstract readonly configRepository: ConfigRepository;

  constructor(
    /** Decides which entries the user sees. A new resolver only affects later loads. */
    public conditionResolver: DisplayConditionResolver,
    readonly logger: CCLogger,
  ) {}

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

  protected loadConfig(type: ConfigType): Promise<CCResult> {
    return this.loadAndConvert(type, false);
  }

  protected loadCachedConfig(type: ConfigType): Promise<CCResult> {
    return this.loadAndConvert(type, true);
  }

  protected loadStoredConfig(type: ConfigType): Promise<CCResult> {
    return this.loadAndConvert(type, true, ConfigVariant.PROVIDED);
  }

  protected unknownFailure(error: Error): CCResult {
    const failureReason = new FailureReason.UnknownError(error);
    return new CCResult.Failure({ errors: [new LoadError({ source: FailureSource.UNKNOWN, failureReason })] });
  }

  private async loadAndConvert(
    type: ConfigType,
    cacheFirst: boolean,
    variant: ConfigVariant = ConfigVariant.REMOTE,
  ): Promise<CCResult> {
    const result = await this.configRepository.loadConfig(type, variant, cacheFirst);
    return result instanceof InternalLoadResult.Success
      ? this.handleSuccessfulConfigLoad(result, type)
      : new CCResult.Failure({ errors: result.errors });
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

  /**
   * Loads the fallback file instead of an invalid configuration. If the file can't be loaded either, the result
   * contains `earlierErrors`, followed by the errors of this attempt.
   */
  private async loadLocalConfig(type: ConfigType, earlierErrors: readonly LoadError[]): Promise<CCResult> {
    const result = await this.configRepository.loadConfig(ConfigType.MAIN, ConfigVariant.PROVIDED);
    return result instanceof InternalLoadResult.Success
      ? this.handleSuccessfulConfigLoad(result, type)
      : new CCResult.Failure({ errors: [...earlierErrors, ...result.errors] });
  }
}
