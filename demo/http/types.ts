import type { IncomingHttpHeaders } from 'node:http';
import type { Operator } from '../operator/operator';

export interface DemoRequest {
  method: string;
  path: string;
  /** The decoded values of the placeholders in the route's path. */
  params: Record<string, string>;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  body: unknown;
  /** The address under which the caller has reached this server. All addresses in responses start with it. */
  origin: string;
  operator: Operator;
}

export interface DemoResponse {
  status: number;
  headers?: Record<string, string>;
  /** Objects and lists are sent as JSON, texts and buffers unchanged, and undefined as an empty body. */
  body?: unknown;
}

type Handler = (request: DemoRequest) => DemoResponse;

export type Route = { method: string; pattern: string; handler: Handler };
