import { secretVault } from 'src/platform/secretVault';

test('a sealed text does not contain the secret, and can be opened again', async () => {
  const sealed = await secretVault.encrypt('token-æøå');
  expect(sealed).not.toContain('token');
  expect(await secretVault.encrypt('token-æøå')).not.toBe(sealed);
  expect(await secretVault.decrypt(sealed)).toBe('token-æøå');
});

test('a sealed text can still be opened after the page was reloaded', async () => {
  const sealed = await secretVault.encrypt('token');
  let afterReload: typeof secretVault | undefined;
  jest.isolateModules(() => {
    afterReload = require('src/platform/secretVault').secretVault;
  });
  expect(await afterReload?.decrypt(sealed)).toBe('token');
});

test('a text that this installation did not seal cannot be opened', async () => {
  const sealed = await secretVault.encrypt('token');
  const changed = sealed.slice(0, -1) + (sealed.endsWith('0') ? '1' : '0');
  expect(await Promise.all(['', 'token', 'abcd', changed].map(secretVault.decrypt))).toEqual([null, null, null, null]);
});
