/**
 * Makes the cast library look for receivers on Android. It leaves the search to Google's own button and dialog, which the
 * client does not show, and its `startDiscovery` does nothing there. Run by every install, which fails when the library
 * has changed under it.
 */
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const DISCOVERY_MANAGER = join(
  __dirname,
  '../../node_modules/react-native-google-cast',
  'android/src/main/java/com/reactnative/googlecast/api/RNGCDiscoveryManager.java',
);

const CHANGES = [
  // Android forgets a router that nobody keeps, and its callbacks with it.
  {
    before: 'private MediaRouter.Callback mediaRouterCallback',
    after: 'private MediaRouter mediaRouter;\n\n  private MediaRouter.Callback mediaRouterCallback',
  },
  {
    before: 'MediaRouter.getInstance(context).addCallback(',
    after: 'mediaRouter = MediaRouter.getInstance(context);\n        mediaRouter.addCallback(',
  },
  // The list is sent anew because nobody has heard of the receivers that went while the host was paused.
  {
    before: '.addCallback(selector, mediaRouterCallback);\n',
    after: `.addCallback(selector, mediaRouterCallback, MediaRouter.CALLBACK_FLAG_REQUEST_DISCOVERY);
        sendEvent(DEVICES_UPDATED, getDevices());\n`,
  },
  // Nothing scans in the background: `onHostDestroy` only removes the callback, and lets the next resume add it again.
  {
    before: 'public void onHostPause() {\n  }',
    after: 'public void onHostPause() {\n    onHostDestroy();\n  }',
  },
];

function withDiscovery(source) {
  return CHANGES.reduce((text, { before, after }) => {
    if (text.includes(after)) return text;
    if (text.includes(before)) return text.replace(before, after);
    throw new Error(`Android would find no cast receiver: ${DISCOVERY_MANAGER} no longer holds\n${before}`);
  }, source);
}

module.exports = { DISCOVERY_MANAGER, withDiscovery };

if (require.main === module) writeFileSync(DISCOVERY_MANAGER, withDiscovery(readFileSync(DISCOVERY_MANAGER, 'utf8')));
