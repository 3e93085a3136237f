import type { IncomingMessage, ServerResponse } from 'node:http';

const allowedHeaders = [
  'Accept',
  'Authorization',
  'Content-Type',
  'If-None-Match',
  'Range',
  'X-Client-App-Version',
  'X-Device-Type',
  'X-Operating-System',
  'X-Tavorin-AppVariant',
  'X-Tavorin-ClientVersion',
  'X-Tavorin-DeviceType',
];

/**
 * Allows requests from other origins. In a browser, a build for a real back end sends such requests, and the demo can be
 * that back end. The page must also be able to read the configuration's ETag.
 */
export function allowOtherOrigins(message: IncomingMessage, response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Origin', message.headers.origin ?? '*');
  response.setHeader('Access-Control-Expose-Headers', 'ETag, Content-Length, Content-Range');
  response.setHeader('Vary', 'Origin, Accept-Encoding');
}

export function sendPreflightResponse(response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Methods', 'GET, HEAD, POST, PUT, DELETE, OPTIONS');
  response.setHeader('Access-Control-Allow-Headers', allowedHeaders.join(', '));
  response.setHeader('Access-Control-Max-Age', '7200');
  response.writeHead(204).end();
}
