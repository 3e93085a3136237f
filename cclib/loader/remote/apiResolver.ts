import type { RemoteResponse, RequestConfig, WebRemoteResponse } from './requestConfig';

/** Sends the configuration request. */
export abstract class ApiResolver {
  abstract loadConfig(request: RequestConfig): Promise<RemoteResponse>;
}

/** Extend this to send requests through the host's own HTTP client. */
export abstract class AbstractWebApiResolver extends ApiResolver {
  abstract resolveRequest(request: RequestConfig): Promise<WebRemoteResponse>;

  async loadConfig(request: RequestConfig): Promise<RemoteResponse> {
    const { response, statusCode, eTag } = await this.resolveRequest(request);
    return { body: response, statusCode, eTag: eTag ?? '' };
  }
}
