import { readFileSync } from 'node:fs';

const { DISCOVERY_MANAGER, withDiscovery } = require('./castDiscovery');

const installed: string = readFileSync(DISCOVERY_MANAGER, 'utf8');

/** As earlier installs left it: they kept no router. */
const patchedBefore = installed
  .replace('private MediaRouter mediaRouter;\n\n  ', '')
  .replace(
    'mediaRouter = MediaRouter.getInstance(context);\n        mediaRouter.',
    'MediaRouter.getInstance(context).',
  );
const published = patchedBefore
  .replace(', MediaRouter.CALLBACK_FLAG_REQUEST_DISCOVERY);\n        sendEvent(DEVICES_UPDATED, getDevices());', ');')
  .replace('public void onHostPause() {\n    onHostDestroy();', 'public void onHostPause() {');

test('the install has made the cast library look for receivers, and keep what looks for them', () => {
  expect(installed).toContain('CALLBACK_FLAG_REQUEST_DISCOVERY');
  expect(installed).toContain('private MediaRouter mediaRouter;');
});

test.each([
  ['as it is published', published],
  ['as an earlier install has left it', patchedBefore],
  ['as this install has left it', installed],
])('an install makes the same of the library %s', (_state, source) => {
  expect(withDiscovery(source)).toBe(installed);
});

test.each(['addCallback', 'onHostPause'])('a library whose %s has changed stops the install', (name) => {
  expect(() => withDiscovery(installed.replace(name, 'renamed'))).toThrow(name);
});
