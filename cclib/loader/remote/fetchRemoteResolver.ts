import type { CCLogger } from 'cclib/ccLogger';
import { ApiResolver } from './apiResolver';
import type { RemoteResponse, RequestConfig } from './requestConfig';
import { sendPatientRequest } from './sendRequest';

/** Like the default resolver, but a request without a response rejects with the reason. */
export class FetchRemoteResolver extends ApiResolver {
  constructor(private readonly logger: CCLogger) {
    super();
  }

  async loadConfig(request: RequestConfig): Promise<RemoteResponse> {
    this.logger.logMessage(`executeRequest() - ${request}`);
    const response = await sendPatientRequest(request);
    this.logger.logMessage(`Response received: ${response}`);
    return response;
  }
}
