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

const vaultKey = memoizeKey(async () => {
  const stored = await SecureStore.getItemAsync(KEY_NAME);
  if (stored) return hexToBytes(stored);
  const created = randomBytes(32);
  await SecureStore.setItemAsync(KEY_NAME, bytesToHex(created), {
    keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });
  return created;
});

export const secretVault = createVault({
  encrypt: async (nonce, plain) => gcm(await vaultKey(), nonce).encrypt(plain),
  decrypt: async (nonce, encrypted) => gcm(await vaultKey(), nonce).decrypt(encrypted),
});
