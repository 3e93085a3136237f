/**
 * Patches the cast library, so that it searches for receivers on Android. The library leaves the search to Google's own
 * button and dialog, which the client doesn't show, and its `startDiscovery` does nothing on Android. Every `npm
 * install` runs this script, and fails if the patched code of the library has changed.
 */
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const DISCOVERY_MANAGER = join(
  __dirname,
  '../../node_modules/react-native-google-cast',
  'android/src/main/java/com/reactnative/googlecast/api/RNGCDiscoveryManager.java',
);

const CHANGES = [
  // Android discards a `MediaRouter` that nothing refers to, together with its callbacks. So the module keeps a
  // reference to it.
  {
    before: 'private MediaRouter.Callback mediaRouterCallback',
    after: 'private MediaRouter mediaRouter;\n\n  private MediaRouter.Callback mediaRouterCallback',
  },
  {
    before: 'MediaRouter.getInstance(context).addCallback(',
    after: 'mediaRouter = MediaRouter.getInstance(context);\n        mediaRouter.addCallback(',
  },
  // When the app returns from the background, the module sends the list of receivers again. Some of them may have
  // disappeared in the meantime, and there were no events for this.
  {
    before: '.addCallback(selector, mediaRouterCallback);\n',
    after: `.addCallback(selector, mediaRouterCallback, MediaRouter.CALLBACK_FLAG_REQUEST_DISCOVERY);
        sendEvent(DEVICES_UPDATED, getDevices());\n`,
  },
  // Stops the search when the app goes to the background. Despite its name, `onHostDestroy` destroys nothing: it only
  // removes the callback, and the next `onHostResume` adds it again.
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
