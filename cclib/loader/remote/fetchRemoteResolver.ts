import type { CCLogger } from 'cclib/ccLogger';
import { ApiResolver } from './apiResolver';
import type { RemoteResponse, RequestConfig } from './requestConfig';
import { sendRequestForLargeBody } from './sendRequest';

/** Sends the request like `AxiosApiResolver`, but rejects with the reason if there is no response. */
export class FetchRemoteResolver extends ApiResolver {
  constructor(private readonly logger: CCLogger) {
    super();
  }

  async loadConfig(request: RequestConfig): Promise<RemoteResponse> {
    this.logger.logMessage(`executeRequest() - ${request}`);
    const response = await sendRequestForLargeBody(request);
    this.logger.logMessage(`Response received: ${response}`);
    return response;
  }
}
