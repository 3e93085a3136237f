import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { type RemoteConfiguration, TokenHashStrategy } from 'cclib/configConfiguration';

const inCodeUnitOrder = (a: { key: string }, b: { key: string }): number =>
  Number(a.key > b.key) - Number(a.key < b.key);

/**
 * Returns a text that consists of a request's API key and headers. The service builds the same text, so its order and
 * spelling must not change. Never store or log this text, because it contains the API key.
 */
export function generateStringPreToken(remote: RemoteConfiguration): string {
  const apiKeys = remote.apiKeys().map((value) => `apiKey=${value}`);
  const headers = [...remote.headers].sort(inCodeUnitOrder).map(({ key, value }) => `${key}=${value}`);
  return [...apiKeys, ...headers].join('');
}

/** The hash of a pre-token, which is safe to store. */
export const fingerprintOf = (preToken: string): string => bytesToHex(sha256(utf8ToBytes(preToken)));

/** The last segment of the request's path. */
export const generateToken = (preToken: string, strategy: TokenHashStrategy): string =>
  strategy === TokenHashStrategy.MD5 ? bytesToHex(md5(utf8ToBytes(preToken))) : fingerprintOf(preToken);
