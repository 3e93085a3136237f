import type { CCLogger } from 'cclib/ccLogger';
import { currentTimeInMilliSeconds, startStopwatch } from 'cclib/clock';
import type { ConfigType, RemoteConfiguration, TokenHashStrategy } from 'cclib/configConfiguration';
import { FailureReason } from 'cclib/failureReason';
import { createLoadFailure, createLoadSuccess, FailureSource, InternalLoadResult, LoadSource } from 'cclib/loadResult';
import { textOf } from 'cclib/model/valueRecord';
import type { Config } from 'cclib/serialization/config';
import type { ConfigLoader } from '../configLoader';
import { type DocumentDecoder, decodeToConfig } from '../decodeConfig';
import type { CCLocalStore } from '../local/ccLocalStore';
import type { RemoteDataSource } from './remoteDataSource';
import type { RemoteResponse } from './requestConfig';
import { fingerprintOf, generateStringPreToken, generateToken } from './requestToken';
import type { WebInternetChecker } from './webInternetChecker';

const NOT_MODIFIED = 304;
const NETWORK_ISSUES = [408, 409, 413, 417, 500, 502, 503, 504, 505];

export const isNetworkIssue = (status: number): boolean => NETWORK_ISSUES.includes(status);

/**
 * Returns true if the document is an error response. Only error responses contain `code` or `message`, so even an empty
 * text in one of them is enough.
 */
export const containsErrors = ({ code, message }: Config): boolean => code !== null || message !== null;

export const isMissingEssentialFields = ({ groupId, groupName, pages }: Config): boolean =>
  !groupId && !groupName && pages.size === 0;

const failure = (reason: FailureReason) => createLoadFailure(reason, FailureSource.REMOTE_LOADER);

interface RequestPlan {
  readonly hashedToken: string;
  readonly eTag: string | null;
  readonly fingerprint: string;
  /** The hash of the request that the stored response belongs to. */
  readonly storedFingerprint: string | null;
}

/** Requests the document from the service and stores a good response. */
export class RemoteLoader implements ConfigLoader {
  readonly displayName = 'RemoteLoader';

  constructor(
    private readonly remoteDataSource: RemoteDataSource,
    private readonly localStore: CCLocalStore,
    private readonly remoteConfiguration: RemoteConfiguration | null,
    private readonly tokenHashStrategy: TokenHashStrategy,
    private readonly internetChecker: WebInternetChecker,
    private readonly decoder: DocumentDecoder,
    private readonly logger: CCLogger,
  ) {}

  async loadConfig(type: ConfigType): Promise<InternalLoadResult> {
    this.logger.logMessage(`load remote config by type ${type.name}`);
    if (!this.remoteConfiguration) return failure(new FailureReason.ConfigurationNotFound());
    try {
      return await this.loadRemoteConfig(type, this.remoteConfiguration);
    } catch (error) {
      return failure(new FailureReason.UnknownError(error));
    }
  }

  private async loadRemoteConfig(type: ConfigType, remote: RemoteConfiguration): Promise<InternalLoadResult> {
    const plan = await this.planRequest(remote);
    let response: RemoteResponse;
    try {
      response = await this.remoteDataSource.loadConfig(remote, plan.eTag, plan.hashedToken);
      const unusable = await this.checkResponse(response);
      if (unusable) return unusable;
    } catch (error) {
      return this.explainFailedRequest(error);
    }
    return this.acceptDocument(type, response, plan);
  }

  private async planRequest(remote: RemoteConfiguration): Promise<RequestPlan> {
    const storedValues = Promise.all([this.localStore.loadETag(), this.localStore.loadPreToken()]);
    const preToken = generateStringPreToken(remote);
    const fingerprint = fingerprintOf(preToken);
    const hashedToken = generateToken(preToken, this.tokenHashStrategy);
    const [storedETag, storedFingerprint] = await storedValues;

    const hasRequestChanged = Boolean(storedFingerprint) && storedFingerprint !== fingerprint;
    if (hasRequestChanged) {
      this.logger.logMessage('Previous token is different from current token -> eTag will be used as null');
    }
    return { hashedToken, eTag: hasRequestChanged ? null : storedETag, fingerprint, storedFingerprint };
  }

  /** Returns the failure, or null for a response that should be decoded. */
  private async checkResponse({ statusCode, body }: RemoteResponse): Promise<InternalLoadResult | null> {
    this.logger.logMessage(`Remote response with status code ${statusCode}`);
    this.logger.logMessage(`Remote response with size  ${body.length}`);
    if (statusCode === NOT_MODIFIED) {
      await this.localStore.updateLastUpdateTime(String(currentTimeInMilliSeconds()));
      this.logger.logMessage('Load remote config cancelled: cached config is already up to date (ETag not modified)');
      return new InternalLoadResult.Failure({ errors: [] });
    }
    if (body !== '' && !isNetworkIssue(statusCode)) return null;
    if (await this.internetChecker.checkInternet()) {
      return failure(new FailureReason.RemoteBackendError(String(statusCode), 'Config is empty or status code error'));
    }
    this.logger.logMessage('1 Remote response check internet was false');
    return failure(new FailureReason.InternetError());
  }

  private async explainFailedRequest(error: unknown): Promise<InternalLoadResult> {
    if (await this.internetChecker.checkInternet()) return failure(new FailureReason.UnknownError(error));
    this.logger.logMessage(`2 Remote response check internet was false, but throwable: ${textOf(error)}`);
    return failure(new FailureReason.InternetError(undefined, error));
  }

  private async acceptDocument(
    type: ConfigType,
    response: RemoteResponse,
    plan: RequestPlan,
  ): Promise<InternalLoadResult> {
    let config: Config;
    try {
      const elapsed = startStopwatch();
      config = decodeToConfig(response.body, this.decoder, this.logger);
      this.logger.logMessage(`config decoding duration: ${elapsed()}`);
    } catch (error) {
      this.logger.logError(`Config serialisation failed ${textOf(error)}`);
      return failure(new FailureReason.SerializationError(error));
    }
    if (containsErrors(config)) return failure(new FailureReason.RemoteBackendError(config.code, config.message));
    if (isMissingEssentialFields(config)) return failure(new FailureReason.RemoteInvalidConfig());
    const lastUpdate = currentTimeInMilliSeconds();
    await this.tryToUpdateConfigData(response, config.secretPasscode, plan, lastUpdate);
    return createLoadSuccess(config, type, LoadSource.NEW_REMOTE, lastUpdate);
  }

  /**
   * Starts all writes at once. If each write waited for the previous one, the writes of two loads could alternate. The
   * stored ETag could then belong to another response than the stored body.
   */
  private async tryToUpdateConfigData(
    { body, eTag }: RemoteResponse,
    passcode: string | null,
    plan: RequestPlan,
    lastUpdate: number,
  ): Promise<void> {
    this.logger.logMessage('Try to update cache config data');
    const writes = await Promise.allSettled([
      this.localStore.updateConfig(body),
      this.localStore.updateETag(eTag),
      this.localStore.updateLastUpdateTime(String(lastUpdate)),
      this.localStore.updatePreToken(plan.fingerprint),
      this.localStore.updatePasscode(passcode ?? ''),
    ]);
    const failed = writes.find((write) => write.status === 'rejected');
    if (!failed) {
      this.logger.logMessage(`Successfully updated cache config data with eTag: ${eTag}`);
      return;
    }
    this.logger.logError('Could not update config.', failed.reason);
    if (writes[0].status === 'rejected') await this.restoreOldMetadata(plan.storedFingerprint);
  }

  /**
   * Called if the new body could not be stored. The storage then contains the old body with the new ETag and the new
   * hash. This function deletes the ETag: with it, the service would respond with "not modified", and the old body
   * would stay. It also restores the old hash: with the new one, the old body could be used for another API key than
   * the one it was requested with.
   */
  private async restoreOldMetadata(storedFingerprint: string | null): Promise<void> {
    await Promise.allSettled([this.localStore.updateETag(''), this.localStore.updatePreToken(storedFingerprint ?? '')]);
  }
}
