import type { CCLogger } from 'cclib/ccLogger';
import { ApiResolver } from './apiResolver';
import type { RemoteResponse, RequestConfig } from './requestConfig';
import { sendRequest } from './sendRequest';

export function safeCastToInt(text: string, logger: CCLogger): number {
  if (/^[+-]?\d+$/.test(text)) return Number(text);
  logger.logWarning(`String value cannot be cast to int: "${text}" is no whole number`);
  return 0;
}

/** The library's own way to the service. It never fails: a request without an answer gives status 0 and no body. */
export class AxiosApiResolver extends ApiResolver {
  constructor(private readonly logger: CCLogger) {
    super();
  }

  async loadConfig(request: RequestConfig): Promise<RemoteResponse> {
    this.logger.logMessage(`executeRequest from AxiosApiResolver ${request}`);
    try {
      const response = await sendRequest(request);
      const succeeded = response.statusCode >= 200 && response.statusCode < 300;
      if (!succeeded) return { ...response, eTag: '' };
      this.logger.logMessage('The configuration request succeeded');
      return response;
    } catch {
      // Not logged: a client's error object may hold the request with the API key.
      return { body: '', statusCode: safeCastToInt('null', this.logger), eTag: '' };
    }
  }
}
