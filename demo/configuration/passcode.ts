import { createCipheriv, createHash } from 'node:crypto';

/** The passcode for the developer page when the client runs with this demo back end. */
export const DEVELOPER_PASSCODE = 'fjord';

/**
 * The passcode, encrypted with the API key. The initialization vector is derived from the key, not random, so that the
 * document and its ETag stay the same.
 */
export function encipheredPasscode(apiKey: string): string {
  const key = createHash('sha256').update(apiKey).digest();
  const vector = createHash('md5').update(apiKey).digest();
  const cipher = createCipheriv('aes-256-cbc', key, vector);
  const enciphered = Buffer.concat([cipher.update(DEVELOPER_PASSCODE, 'utf8'), cipher.final()]);
  return `${vector.toString('hex')}:${enciphered.toString('hex')}`;
}
