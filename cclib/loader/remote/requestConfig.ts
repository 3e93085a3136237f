import type { ConfigHeader, ConfigParam } from 'cclib/configConfiguration';
import { type ConstantOf, enumeration } from 'cclib/model/enumeration';

export const RequestMethod = enumeration('quellar.loader.remote.RequestMethod', [
  'OPTIONS',
  'GET',
  'POST',
  'PUT',
  'DELETE',
]);
export type RequestMethod = ConstantOf<typeof RequestMethod>;

/**
 * A request as a resolver gets it. Of two headers or parameters with the same key, the later one counts. This class has
 * no `toString` on purpose: requests are logged, and the parameters contain the API key.
 */
export class RequestConfig {
  constructor(
    readonly url: string,
    readonly headers: readonly ConfigHeader[],
    readonly params: readonly ConfigParam[],
    readonly method: RequestMethod,
    /** In milliseconds. */
    readonly timeout: number,
  ) {}
}

export interface RemoteResponse {
  readonly body: string;
  readonly statusCode: number;
  /** Empty if the response had no ETag. */
  readonly eTag: string;
}

/** The response that a host's `AbstractWebApiResolver` returns. */
export class WebRemoteResponse {
  constructor(
    readonly response: string,
    readonly statusCode: number,
    readonly eTag?: string | null,
  ) {}
}
