import { createCipheriv, createHash } from 'node:crypto';

/** What opens the developer page of a client that runs on this demo. */
export const DEVELOPER_PASSCODE = 'fjord';

/** Enciphered with the API key. A vector that follows from the key keeps the document, and so its ETag, the same. */
export function encipheredPasscode(apiKey: string): string {
  const key = createHash('sha256').update(apiKey).digest();
  const vector = createHash('md5').update(apiKey).digest();
  const cipher = createCipheriv('aes-256-cbc', key, vector);
  const enciphered = Buffer.concat([cipher.update(DEVELOPER_PASSCODE, 'utf8'), cipher.final()]);
  return `${vector.toString('hex')}:${enciphered.toString('hex')}`;
}
