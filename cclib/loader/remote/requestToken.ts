import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { type RemoteConfiguration, TokenHashStrategy } from 'cclib/configConfiguration';

const inCodeUnitOrder = (a: { key: string }, b: { key: string }): number =>
  Number(a.key > b.key) - Number(a.key < b.key);

/**
 * Identifies a request: who asks, and as what kind of device. The service builds the same text, so neither order nor
 * spelling may change. It holds the API key and must reach neither the store nor a log.
 */
export function generateStringPreToken(remote: RemoteConfiguration): string {
  const apiKeys = remote.apiKeys().map((value) => `apiKey=${value}`);
  const headers = [...remote.headers].sort(inCodeUnitOrder).map(({ key, value }) => `${key}=${value}`);
  return [...apiKeys, ...headers].join('');
}

/** What the store keeps of a pre-token. */
export const fingerprintOf = (preToken: string): string => bytesToHex(sha256(utf8ToBytes(preToken)));

/** The last segment of the request's path. */
export const generateToken = (preToken: string, strategy: TokenHashStrategy): string =>
  strategy === TokenHashStrategy.MD5 ? bytesToHex(md5(utf8ToBytes(preToken))) : fingerprintOf(preToken);
