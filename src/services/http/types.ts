import { number, type Read, record, text } from 'src/services/records/readers';

export type QueryValue = string | number | boolean | null | undefined;

export interface ApiRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** Absolute: the client has no base address of its own. */
  url: string;
  headers?: Record<string, string>;
  /** Sent in this order; entries without a value are left out. */
  params?: Record<string, QueryValue>;
  data?: unknown;
  /** Set by the few who ask for a text: to all others one is no answer. */
  takesText?: boolean;
  /** Set on the request that refreshes the session: a refusal of it must never ask for another refresh. */
  isSessionRefresh?: boolean;
}

/** What the back end sent is unknown until a reader has made a record of it. */
export interface ApiReply<Data = unknown> {
  status: number;
  /** Where the reply came from, after redirects. */
  url?: string;
  data: Data;
  /** By lower-case name. */
  headers: Record<string, string>;
}

export interface ApiResponse<Data = unknown> extends ApiReply<Data> {
  request: ApiRequest;
}

/** What a refusal says. */
export const readErrorBody = record({ errorCode: number, httpCode: number, message: text });
export type BackendErrorBody = Read<typeof readErrorBody>;
