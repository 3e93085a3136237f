import type { CCLogger } from 'cclib/ccLogger';
import { ApiResolver } from './apiResolver';
import type { RemoteResponse, RequestConfig } from './requestConfig';
import { sendRequest } from './sendRequest';

/** Like the library's own resolver, but a request without an answer fails with its reason. */
export class FetchRemoteResolver extends ApiResolver {
  constructor(private readonly logger: CCLogger) {
    super();
  }

  async loadConfig(request: RequestConfig): Promise<RemoteResponse> {
    this.logger.logMessage(`executeRequest() - ${request}`);
    const response = await sendRequest(request);
    this.logger.logMessage(`Response received: ${response}`);
    return response;
  }
}
