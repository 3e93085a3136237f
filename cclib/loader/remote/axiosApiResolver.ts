import type { CCLogger } from 'cclib/ccLogger';
import { ApiResolver } from './apiResolver';
import type { RemoteResponse, RequestConfig } from './requestConfig';
import { sendRequest } from './sendRequest';

export function safeCastToInt(text: string, logger: CCLogger): number {
  if (/^[+-]?\d+$/.test(text)) return Number(text);
  logger.logWarning(`String value cannot be cast to int: "${text}" is no whole number`);
  return 0;
}

/** The default resolver. It never rejects: a request without a response gives status 0 and an empty body. */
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
      // The error itself is not logged, because it may contain the request with the API key.
      return { body: '', statusCode: safeCastToInt('null', this.logger), eTag: '' };
    }
  }
}
