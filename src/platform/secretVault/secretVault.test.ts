import { secretVault } from 'src/platform/secretVault';

test('an encrypted text does not contain the secret, and can be decrypted again', async () => {
  const encrypted = await secretVault.encrypt('token-æøå');
  expect(encrypted).not.toContain('token');
  expect(await secretVault.encrypt('token-æøå')).not.toBe(encrypted);
  expect(await secretVault.decrypt(encrypted)).toBe('token-æøå');
});

test('an encrypted text can still be decrypted after the page was reloaded', async () => {
  const encrypted = await secretVault.encrypt('token');
  let afterReload: typeof secretVault | undefined;
  jest.isolateModules(() => {
    afterReload = require('src/platform/secretVault').secretVault;
  });
  expect(await afterReload?.decrypt(encrypted)).toBe('token');
});

test('a text that this installation did not encrypt cannot be decrypted', async () => {
  const encrypted = await secretVault.encrypt('token');
  const changed = encrypted.slice(0, -1) + (encrypted.endsWith('0') ? '1' : '0');
  expect(await Promise.all(['', 'token', 'abcd', changed].map(secretVault.decrypt))).toEqual([null, null, null, null]);
});
