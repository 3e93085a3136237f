import { type ConfigType, ConfigVariant } from './configConfiguration';
import type { FailureReason } from './failureReason';
import type { CcConfig } from './model/ccConfig';
import { type ConstantOf, enumeration } from './model/enumeration';
import { given, valueRecord } from './model/valueRecord';
import type { Config } from './serialization/config';

export const LoadSource = enumeration('quellar.loader.loaders.LoadSource', [
  'NEW_REMOTE',
  'CACHED_REMOTE',
  'LOCAL_FALLBACK',
]);
export type LoadSource = ConstantOf<typeof LoadSource>;

/**
 * The step that failed. GENERAL: the check of a configuration after it was loaded. UNKNOWN: no step, because the
 * requested type of configuration isn't registered, or because of an unexpected exception.
 */
export const FailureSource = enumeration('quellar.loader.loaders.FailureSource', [
  'REMOTE_LOADER',
  'CACHED_LOADER',
  'FALLBACK_LOADER',
  'GENERAL',
  'UNKNOWN',
]);
export type FailureSource = ConstantOf<typeof FailureSource>;

interface LoadErrorFields {
  source: FailureSource;
  failureReason: FailureReason;
}
export class LoadError extends valueRecord<LoadErrorFields>('LoadError', { source: given, failureReason: given }) {}

interface ConfigResponseFields {
  config: CcConfig;
  configType: ConfigType;
  configVariant: ConfigVariant;
  /** True if this load has fetched the configuration from the service. */
  isNew?: boolean;
  /** When the service last delivered or confirmed the configuration, in milliseconds; null for the fallback file. */
  lastUpdate?: number | null;
}
export class ConfigResponse extends valueRecord<ConfigResponseFields>('ConfigResponse', {
  config: given,
  configType: given,
  configVariant: given,
  isNew: false,
  lastUpdate: null,
}) {}

interface FailureFields {
  /** All failures in the order in which they happened. */
  errors: readonly LoadError[];
}

interface SuccessFields {
  configResponse: ConfigResponse;
  /** The failures of the loaders tried before the one that succeeded. */
  errors?: readonly LoadError[];
}
class Success extends valueRecord<SuccessFields>('Success', { configResponse: given, errors: [] }) {}
class Failure extends valueRecord<FailureFields>('Failure', { errors: given }) {}

/** The result of a load, as the host gets it. */
export const CCResult = { Success, Failure };
export type CCResult = Success | Failure;

/** A loaded document before its conversion. */
interface InternalConfigResponse {
  readonly config: Config;
  readonly configType: ConfigType;
  readonly configVariant: ConfigVariant;
  readonly lastUpdate: number | null;
  readonly isNew: boolean;
}

interface InternalSuccessFields {
  internalConfigResponse: InternalConfigResponse;
  loadedFrom: LoadSource;
  errors?: readonly LoadError[];
}
class InternalSuccess extends valueRecord<InternalSuccessFields>('Success', {
  internalConfigResponse: given,
  loadedFrom: given,
  errors: [],
}) {}
class InternalFailure extends valueRecord<FailureFields>('Failure', { errors: given }) {}

/**
 * The result of a loader. If the service responds with "not modified", nothing has gone wrong, but the remote loader
 * has no document to return. It then returns a `Failure` without errors, and the next loader returns the stored copy.
 */
export const InternalLoadResult = { Success: InternalSuccess, Failure: InternalFailure };
export type InternalLoadResult = InternalSuccess | InternalFailure;

export const createLoadSuccess = (
  config: Config,
  configType: ConfigType,
  loadedFrom: LoadSource,
  lastUpdate: number | null,
): InternalLoadResult =>
  new InternalSuccess({
    internalConfigResponse: {
      config,
      configType,
      configVariant: loadedFrom === LoadSource.LOCAL_FALLBACK ? ConfigVariant.PROVIDED : ConfigVariant.REMOTE,
      lastUpdate,
      isNew: loadedFrom === LoadSource.NEW_REMOTE,
    },
    loadedFrom,
  });

export const createLoadFailure = (failureReason: FailureReason, source: FailureSource): InternalLoadResult =>
  new InternalFailure({ errors: [new LoadError({ source, failureReason })] });
