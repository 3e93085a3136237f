import { readFileSync } from 'node:fs';

const { DISCOVERY_MANAGER, withDiscovery } = require('./castDiscovery');

const installed = readFileSync(DISCOVERY_MANAGER, 'utf8');

test('the install has made the cast library look for receivers, and another install changes nothing', () => {
  expect(installed).toContain('CALLBACK_FLAG_REQUEST_DISCOVERY');
  expect(withDiscovery(installed)).toBe(installed);
});

test.each(['addCallback', 'onHostPause'])('a library whose %s has changed stops the install', (name) => {
  expect(() => withDiscovery(installed.replace(name, 'renamed'))).toThrow(name);
});
