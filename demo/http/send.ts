import type { IncomingMessage, ServerResponse } from 'node:http';
import { acceptedEncodings, compress, isCompressible } from './encode';
import type { DemoResponse } from './types';

function bodyOf({ body }: DemoResponse): Buffer {
  if (body === undefined || Buffer.isBuffer(body)) return body ?? Buffer.alloc(0);
  return Buffer.from(typeof body === 'string' ? body : JSON.stringify(body));
}

export function send(message: IncomingMessage, serverResponse: ServerResponse, response: DemoResponse) {
  let body = bodyOf(response);
  const headers: Record<string, string> = { 'X-Content-Type-Options': 'nosniff', ...response.headers };
  if (response.body !== undefined) {
    headers['Content-Type'] ??= 'application/json';
    const encoding = acceptedEncodings(message.headers['accept-encoding'])[0];
    if (encoding && !headers['Content-Encoding'] && isCompressible(headers['Content-Type'], body.length)) {
      body = compress(body, encoding);
      headers['Content-Encoding'] = encoding;
    }
    headers['Content-Length'] = String(body.length);
  }
  serverResponse.writeHead(response.status, headers).end(message.method === 'HEAD' ? undefined : body);
}
