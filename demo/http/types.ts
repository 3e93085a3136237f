import type { IncomingHttpHeaders } from 'node:http';
import type { Operator } from '../operator/operator';

export interface DemoRequest {
  method: string;
  path: string;
  /** The pieces of the path that the route names, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  headers: IncomingHttpHeaders;
  body: unknown;
  /** Where the caller reached this server; every address it is given begins with it. */
  origin: string;
  operator: Operator;
}

export interface DemoReply {
  status: number;
  headers?: Record<string, string>;
  /** A record or list leaves as JSON, a text or buffer as it is, nothing as an empty body. */
  body?: unknown;
}

type Handler = (request: DemoRequest) => DemoReply;

export type Route = { method: string; pattern: string; handler: Handler };
