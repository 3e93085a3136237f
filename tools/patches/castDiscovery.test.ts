import { readFileSync } from 'node:fs';

const { DISCOVERY_MANAGER, withDiscovery } = require('./castDiscovery');

const installed: string = readFileSync(DISCOVERY_MANAGER, 'utf8');

/** The library as an earlier version of the patch has left it: without a reference to the router. */
const patchedBefore = installed
  .replace('private MediaRouter mediaRouter;\n\n  ', '')
  .replace(
    'mediaRouter = MediaRouter.getInstance(context);\n        mediaRouter.',
    'MediaRouter.getInstance(context).',
  );
const published = patchedBefore
  .replace(', MediaRouter.CALLBACK_FLAG_REQUEST_DISCOVERY);\n        sendEvent(DEVICES_UPDATED, getDevices());', ');')
  .replace('public void onHostPause() {\n    onHostDestroy();', 'public void onHostPause() {');

test('the installed cast library searches for receivers, and keeps a reference to its router', () => {
  expect(installed).toContain('CALLBACK_FLAG_REQUEST_DISCOVERY');
  expect(installed).toContain('private MediaRouter mediaRouter;');
});

test.each([
  ['as it is published', published],
  ['after an earlier version of the patch', patchedBefore],
  ['after this version of the patch', installed],
])('the patch has the same result for the library %s', (_state, source) => {
  expect(withDiscovery(source)).toBe(installed);
});

test.each(['addCallback', 'onHostPause'])('the install fails if %s has changed in the library', (name) => {
  expect(() => withDiscovery(installed.replace(name, 'renamed'))).toThrow(name);
});
