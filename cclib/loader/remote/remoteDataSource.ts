/*
 * Builds the configuration request from the registered headers and parameters, sends it through
 * the ApiResolver and logs the outcome. Base URL and preview can be changed between loads and are
 * read anew for each request. Errors of the resolver reach the caller unchanged.
 */
import type { CCLogger } from 'cclib/ccLogger';
import { startStopwatch } from 'cclib/clock';
import { ConfigHeader, ConfigParam, isApiKey, type RemoteConfiguration } from 'cclib/configConfiguration';
import { textOf } from 'cclib/model/valueRecord';
import type { ApiResolver } from './apiResolver';
import { type RemoteResponse, RequestConfig, RequestMethod } from './requestConfig';

export class RemoteDataSource {
  constructor(
    private readonly apiResolver: ApiResolver,
    public baseUrl: string,
    private readonly configPath: string,
    public preview: boolean,
    private readonly requestTimeoutMs: number,
    private readonly logger: CCLogger,
  ) {}

  async loadConfig(remote: RemoteConfiguration, eTag: string | null, hashedToken: string): Promise<RemoteResponse> {
    const url = `${this.baseUrl}${this.configPath}/${hashedToken}`;
    // Without an ETag the request is unconditional. With one, the service may answer "not
    // modified" and send no document.
    const headers = eTag ? [...remote.headers, new ConfigHeader('If-None-Match', eTag)] : remote.headers;
    // Appended last on purpose: where a name occurs twice, FetchRemoteResolver uses the later
    // value, so this one wins over a registered preview.
    const params = this.preview ? [...remote.params, new ConfigParam('preview', 'true')] : remote.params;
    // Only the log leaves out the API key; the request below gets the full list.
    const loggedParams = params.filter((param) => !isApiKey(param));
    this.logger.logMessage(
      `load remote config, headers: ${textOf(headers)}, params: ${textOf(loggedParams)} eTag:${eTag}`,
    );

    const elapsed = startStopwatch();
    const response = await this.apiResolver.loadConfig(
      new RequestConfig(url, headers, params, RequestMethod.GET, this.requestTimeoutMs),
    );
    this.logger.logMessage(`remote response status code: ${response.statusCode} and eTag: ${eTag}`);
    this.logger.logMessage(`remote response duration: ${elapsed()}`);
    return response;
  }
}
