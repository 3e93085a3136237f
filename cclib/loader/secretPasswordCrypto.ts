import { cbc } from '@noble/ciphers/aes.js';
import { bytesToUtf8 } from '@noble/ciphers/utils.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import type { CCLogger } from 'cclib/ccLogger';

function decodeHex(text: string): Uint8Array {
  if (text.length % 2 !== 0) throw new RangeError('Must have an even length');
  return hexToBytes(text);
}

function decryptedString(enciphered: string, apiKey: string): string {
  const [vector, data] = enciphered.split(':');
  if (vector === undefined || data === undefined) throw new RangeError('The passcode lacks its second field');
  const key = sha256(utf8ToBytes(apiKey));
  return bytesToUtf8(cbc(key, decodeHex(vector)).decrypt(decodeHex(data)));
}

/**
 * Decrypts the developer passcode. The service sends "<initialisation vector>:<data>" in hexadecimal digits, encrypted
 * by AES-256-CBC with the SHA-256 hash of the API key. Returns null if decryption fails.
 */
export function decryptPasscode(enciphered: string, apiKey: string, logger: CCLogger): string | null {
  try {
    return decryptedString(enciphered, apiKey);
  } catch (error) {
    logger.logError('Could not decrypt passcode', error);
    return null;
  }
}
