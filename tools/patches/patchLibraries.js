/**
 * Mends the native code of some installed libraries. Every `npm install` runs this script, and fails if a patch no
 * longer fits because its library has changed. If the new version no longer needs the patch, remove it from the table.
 *
 * `package.json` names this script twice: npm runs `dependencies` after each change of the packages, also after
 * `npm install <package>`, but `postinstall` also when only a patch is new.
 */
const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const PATCHES = [
  {
    // The library leaves the search for receivers to Google's own button and dialog, which the client doesn't show, and
    // its `startDiscovery` does nothing on Android.
    otherwise: 'Android would find no cast receiver',
    file: 'react-native-google-cast/android/src/main/java/com/reactnative/googlecast/api/RNGCDiscoveryManager.java',
    changes: [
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
    ],
  },
  {
    // The library names no activity that the notification opens. `app.config.js` adds this one to the app.
    otherwise: 'On Android, a tap on the notification of a film on a television would do nothing',
    file: 'react-native-google-cast/android/src/main/java/com/reactnative/googlecast/GoogleCastOptionsProvider.java',
    changes: [
      {
        before: 'new NotificationOptions.Builder()\n',
        after: `new NotificationOptions.Builder()
        .setTargetActivityClassName(context.getPackageName() + ".CastNotificationActivity")\n`,
      },
    ],
  },
  {
    // At the start, two threads set up the library at the same time, and one of them frees what the other still uses.
    // Version 4.28 has a lock of its own (software-mansion/react-native-screens, pull request 4413).
    otherwise: 'The Android app could crash just after a start',
    file: 'react-native-screens/android/src/main/java/com/swmansion/rnscreens/ScreensModule.kt',
    changes: [{ before: 'private fun setupFabric()', after: '@Synchronized private fun setupFabric()' }],
  },
  {
    // Two threads use the dictionary of the pages that may not load yet. Version 14 has a lock of its own
    // (react-native-webview/react-native-webview, pull request 3916).
    otherwise: 'The iOS app could crash while a web page loads',
    file: 'react-native-webview/apple/RNCWebViewDecisionManager.m',
    changes: [
      {
        before: `
    [self.decisionHandlers setObject:decisionHandler forKey:@(lockIdentifier)];`,
        after: `
    @synchronized (self) {
        [self.decisionHandlers setObject:decisionHandler forKey:@(lockIdentifier)];
    }`,
      },
      {
        before: `
    DecisionBlock handler = [self.decisionHandlers objectForKey:@(lockIdentifier)];
    if (handler == nil) {
        RCTLogWarn(@"Lock not found");
        return;
    }
    handler(shouldStart);
    [self.decisionHandlers removeObjectForKey:@(lockIdentifier)];`,
        after: `
    DecisionBlock handler;
    @synchronized (self) {
        handler = [self.decisionHandlers objectForKey:@(lockIdentifier)];
        [self.decisionHandlers removeObjectForKey:@(lockIdentifier)];
    }
    if (handler == nil) {
        RCTLogWarn(@"Lock not found");
        return;
    }
    handler(shouldStart);`,
      },
    ],
  },
  {
    // The library keeps the screen on by a view that it hides while the picture-in-picture window is open, and Android
    // ignores hidden views. It also keeps the screen on during a pause. With this change, the picture's own view keeps
    // the screen on, and only while the film plays.
    otherwise: 'Android would turn off the screen during a film in the picture-in-picture window',
    file: 'react-native-video/android/src/main/java/com/brentvatne/exoplayer/ReactExoplayerView.java',
    changes: [
      {
        before: '    private void resumePlayback() {',
        after: `    @Override
    public void setKeepScreenOn(boolean keepScreenOn) {
        exoPlayerView.setKeepScreenOn(keepScreenOn && player != null && player.getPlayWhenReady());
    }

    private void resumePlayback() {`,
      },
    ],
  },
  {
    // iOS sends no protected picture to a television that mirrors the screen. With this property, the television plays
    // the film itself, as with AirPlay.
    otherwise: 'A television that mirrors an iPhone would show no picture of a protected film',
    file: 'react-native-video/ios/Video/RCTVideo.swift',
    changes: [
      {
        before: '            _player?.allowsExternalPlayback = _allowsExternalPlayback\n',
        after: `            _player?.allowsExternalPlayback = _allowsExternalPlayback
            _player?.usesExternalPlaybackWhileExternalScreenIsActive = _allowsExternalPlayback\n`,
      },
    ],
  },
];

/** Returns the patched source. Changes that it already contains stay as they are. */
const applyPatch = ({ otherwise, file, changes }, source) =>
  changes.reduce((text, { before, after }) => {
    if (text.includes(after)) return text;
    if (text.includes(before)) return text.replace(before, after);
    throw new Error(`${otherwise}, because ${file} no longer contains\n${before}`);
  }, source);

const pathOf = ({ file }) => join(__dirname, '../../node_modules', file);

module.exports = { PATCHES, applyPatch, pathOf };

if (require.main === module) {
  for (const patch of PATCHES) writeFileSync(pathOf(patch), applyPatch(patch, readFileSync(pathOf(patch), 'utf8')));
}
