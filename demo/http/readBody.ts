import type { IncomingMessage } from 'node:http';
import { HttpError } from './HttpError';

const MAX_BODY_BYTES = 2_000_000;

/** Reads a JSON body. If the body isn't JSON and has no JSON content type, it is returned as a text. */
export async function readBody(message: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of message) {
    size += chunk.length;
    if (size > MAX_BODY_BYTES) throw new HttpError(413, 'The body is too large');
    chunks.push(chunk);
  }
  const text = Buffer.concat(chunks).toString('utf8');
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    if (/^application\/json\b/.test(message.headers['content-type'] ?? '')) {
      throw new HttpError(400, 'The body is not JSON');
    }
    return text;
  }
}
