import { gcm } from '@noble/ciphers/aes.js';
import { bytesToHex, hexToBytes } from '@noble/ciphers/utils.js';
import * as SecureStore from 'expo-secure-store';
import { randomBytes } from '../random';
import { createVault, memoizeKey } from './createVault';

/**
 * The name of the encryption key in the secure store. The encrypted texts are stored elsewhere, because the secure
 * store accepts only about 2 KB for each value, and a token can be longer.
 */
const KEY_NAME = 'secretVaultKey';

/**
 * Android's key store sometimes fails for a moment. Without the key, the client would delete the session, and the user
 * would have to sign in again. So it first tries again, after these pauses.
 */
const RETRY_PAUSES_MS = [100, 400, 1000];

async function loadKey(pausesMs = RETRY_PAUSES_MS): Promise<Uint8Array> {
  try {
    return await readOrCreateKey();
  } catch (error) {
    const [pauseMs, ...laterPausesMs] = pausesMs;
    if (pauseMs === undefined) throw error;
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
    return loadKey(laterPausesMs);
  }
}

async function readOrCreateKey(): Promise<Uint8Array> {
  const stored = await SecureStore.getItemAsync(KEY_NAME);
  if (stored) return hexToBytes(stored);
  const created = randomBytes(32);
  await SecureStore.setItemAsync(KEY_NAME, bytesToHex(created), {
    keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });
  return created;
}

const vaultKey = memoizeKey(() => loadKey());

export const secretVault = createVault({
  encrypt: async (nonce, plain) => gcm(await vaultKey(), nonce).encrypt(plain),
  decrypt: async (nonce, encrypted) => gcm(await vaultKey(), nonce).decrypt(encrypted),
});
