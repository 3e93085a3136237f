/*
 * Gathers a host's choices through chained setters and passes them to a new `CCLib` when `build`
 * is called. The constructor fills in defaults, so that only the base URL is required. Most
 * setters go through `with`, which replaces the settings object instead of changing it. The
 * logging level and the custom logger are kept apart from it, because `build` has to choose
 * between them.
 */
import { CCLib, type CCLibSettings } from './ccLib';
import { CCLogger, LoggingLevel } from './ccLogger';
import { TokenHashStrategy } from './configConfiguration';
import type { DisplayConditionResolver } from './filters/displayConditionResolver';
import type { FileReader, LocalStorage } from './loader/local/hostAdapters';
import type { ApiResolver } from './loader/remote/apiResolver';

/** Collects a host's settings. Later changes don't affect a library that is already built. */
export class CCLibBuilder {
  /**
   * `logger` is left out because `build` adds it, derived from the two fields below.
   */
  private settings: Omit<CCLibSettings, 'logger'>;
  private loggingLevel: LoggingLevel = LoggingLevel.ALL;
  private customLogger: CCLogger | null = null;

  constructor(baseUrl: string) {
    this.settings = {
      baseUrl,
      configPath: '/v4/group',
      safeMode: true,
      preview: true,
      requestTimeoutMs: 15_000,
      tokenHashStrategy: TokenHashStrategy.MD5,
    };
  }

  setSafeMode = (safeMode: boolean) => this.with({ safeMode });
  /**
   * Undefined turns the preview off, although it is on if this setter isn't called.
   */
  setPreview = (preview: boolean | undefined) => this.with({ preview: Boolean(preview) });
  setTokenHashStrategy = (tokenHashStrategy: TokenHashStrategy) => this.with({ tokenHashStrategy });
  setDisplayConditionResolver = (conditionResolver: DisplayConditionResolver) => this.with({ conditionResolver });
  setCacheResolver = (cacheResolver: LocalStorage) => this.with({ cacheResolver });
  setApiResolver = (apiResolver: ApiResolver) => this.with({ apiResolver });
  setFileReader = (fileReader: FileReader) => this.with({ fileReader });
  setRequestTimeout = (requestTimeoutMs: number) => this.with({ requestTimeoutMs });
  setConfigPath = (configPath: string) => this.with({ configPath });

  setLoggingLevel(level: LoggingLevel): this {
    this.loggingLevel = level;
    return this;
  }

  /** Replaces the library's own logger. The logging level then has no effect. */
  setCustomLogger(logger: CCLogger): this {
    this.customLogger = logger;
    return this;
  }

  build(): CCLib {
    // Resolvers and a custom logger are passed by reference, so libraries from the same builder
    // share them.
    return new CCLib({ ...this.settings, logger: this.customLogger ?? new CCLogger(this.loggingLevel) });
  }

  private with(change: Partial<CCLibSettings>): this {
    this.settings = { ...this.settings, ...change };
    return this;
  }
}
