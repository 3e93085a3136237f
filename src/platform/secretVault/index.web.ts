import { createVault, memoizeKey } from './createVault';

const DATABASE = 'secretVault';
const STORE = 'keys';
const KEY_NAME = 'key';

const resultOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** The browser stores the key and never reveals its bytes, not even to this page. */
const vaultKey = memoizeKey(async () => {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  const database = await resultOf(opening);
  try {
    const known: CryptoKey | undefined = await resultOf(
      database.transaction(STORE, 'readonly').objectStore(STORE).get(KEY_NAME),
    );
    if (known) return known;
    const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    // Another tab may have stored a key since we looked. So we look again, in the same transaction that writes the key.
    // No tab can write between the two steps, and all tabs use the same key.
    const keys = database.transaction(STORE, 'readwrite').objectStore(STORE);
    const stored: CryptoKey | undefined = await resultOf(keys.get(KEY_NAME));
    if (stored) return stored;
    await resultOf(keys.put(created, KEY_NAME));
    return created;
  } finally {
    database.close();
  }
});

export const secretVault = createVault({
  encrypt: async (iv, plain) =>
    new Uint8Array(await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await vaultKey(), plain)),
  decrypt: async (iv, encrypted) =>
    new Uint8Array(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await vaultKey(), encrypted)),
});
