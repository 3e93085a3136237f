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
 * One request as a resolver gets it. Where two headers or two parameters share a key, the later one counts. It has no
 * text form on purpose: its parameters carry the API key, and requests are logged.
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
  /** Empty when the service gave none. */
  readonly eTag: string;
}

/** The answer of a host that sends the request itself. */
export class WebRemoteResponse {
  constructor(
    readonly response: string,
    readonly statusCode: number,
    readonly eTag?: string | null,
  ) {}
}
