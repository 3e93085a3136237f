/*
 * Runs a list of loaders one after the other and merges their outcomes into one result. Each
 * loader is awaited before the next one starts, so a later loader runs only if those before it
 * have failed. The errors collected on the way travel with the final result, whether it is a
 * success or a failure.
 */
import type { CCLogger } from 'cclib/ccLogger';
import type { ConfigType } from 'cclib/configConfiguration';
import { InternalLoadResult, type LoadError } from 'cclib/loadResult';
import { textOf } from 'cclib/model/valueRecord';
import type { ConfigLoader } from './configLoader';

/** Tries its loaders in order until one succeeds. The result also contains the failures of the loaders before it. */
export class ChainConfigLoader {
  constructor(
    private readonly logger: CCLogger,
    private readonly loaders: readonly ConfigLoader[],
  ) {}

  async loadConfig(type: ConfigType): Promise<InternalLoadResult> {
    this.logger.logMessage(`ConfigProvider loadConfig ${type.name}`);
    const accumulatedErrors: LoadError[] = [];
    for (const loader of this.loaders) {
      this.logger.logMessage(`Try to load config from: ${loader.displayName}`);
      const result = await loader.loadConfig(type);
      if (result instanceof InternalLoadResult.Success) {
        this.logger.logMessage(`Config successfully from ${loader.displayName}`);
        this.logger.logMessage(`accumulatedErrors errors ${textOf(accumulatedErrors)}`);
        // Earlier errors come first, so the order follows the loaders. ConfigRepository also
        // searches these errors after a success.
        return result.copy({ errors: [...accumulatedErrors, ...result.errors] });
      }
      // A loader can fail without giving an error; then nothing is logged or collected, and the
      // next loader takes its turn.
      if (result.errors.length > 0) {
        this.logger.logError(`Fail to load config from ${loader.displayName}, error: ${textOf(result.errors)}`);
        accumulatedErrors.push(...result.errors);
      }
    }
    this.logger.logError(`Fail to load config from loaders - return errors: ${textOf(accumulatedErrors)}`);
    return new InternalLoadResult.Failure({ errors: accumulatedErrors });
  }
}
