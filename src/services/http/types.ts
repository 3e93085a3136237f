import { number, type Read, record, text } from 'src/services/records/readers';

export type QueryValue = string | number | boolean | null | undefined;

export interface ApiRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** An absolute address, because the HTTP client has no base address. */
  url: string;
  headers?: Record<string, string>;
  /** Sent in this order; entries without a value are left out. */
  params?: Record<string, QueryValue>;
  data?: unknown;
  /**
   * Set this if the response is a text. For all other requests, a text counts as a network error. Only "OK" and the like
   * count as an empty response to a change.
   */
  takesText?: boolean;
  /** Set this for a change after which "OK" is not enough, because the client needs to know more. */
  needsRecord?: boolean;
  /** Set for the request that refreshes the session, so that its failure doesn't cause another refresh. */
  isSessionRefresh?: boolean;
}

/** A response. Its data has the type `unknown` until a reader has checked it. */
export interface RawResponse<Data = unknown> {
  status: number;
  data: Data;
  /** All names are in lower case. */
  headers: Record<string, string>;
}

export interface ApiResponse<Data = unknown> extends RawResponse<Data> {
  request: ApiRequest;
}

/** Reads the body of an error response. */
export const readErrorBody = record({ errorCode: number, httpCode: number, message: text });
export type BackendErrorBody = Read<typeof readErrorBody>;
