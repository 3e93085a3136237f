import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { randomBytes } from '../random';
import type { SecretVault } from './types';

type Bytes = Uint8Array<ArrayBuffer>;

/** AES-GCM with the installation's key. */
interface Cipher {
  encrypt(nonce: Bytes, plain: Bytes): Promise<Bytes>;
  decrypt(nonce: Bytes, encrypted: Bytes): Promise<Bytes>;
}

const NONCE_LENGTH = 12;

export const createVault = (cipher: Cipher): SecretVault => ({
  async encrypt(text) {
    const nonce = Uint8Array.from(randomBytes(NONCE_LENGTH));
    return bytesToHex(concatBytes(nonce, await cipher.encrypt(nonce, utf8ToBytes(text))));
  },

  async decrypt(encrypted) {
    try {
      const bytes = hexToBytes(encrypted);
      return bytesToUtf8(await cipher.decrypt(bytes.slice(0, NONCE_LENGTH), bytes.slice(NONCE_LENGTH)));
    } catch {
      return null;
    }
  },
});

/**
 * Returns a function that loads the key once and then remembers it. After a failed attempt, the next call tries again.
 */
export function memoizeKey<Key>(loadKey: () => Promise<Key>): () => Promise<Key> {
  let key: Promise<Key> | undefined;
  return () => {
    key ??= loadKey().catch((error) => {
      key = undefined;
      throw error;
    });
    return key;
  };
}
