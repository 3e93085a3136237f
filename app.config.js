const { copyFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { LOADED_ENV_NAME } = require('@expo/env');
const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
  withStringsXml,
} = require('expo/config-plugins');
const { isDemo, requireSettings } = require('./tools/settings/requiredSettings');

// Checks the settings for `expo prebuild`, which doesn't run the bundler and so skips the bundler's check. Expo reads
// this file for the first time before it has loaded `.env`. Most settings may be missing at that time, so they are only
// checked later.
if (process.env[LOADED_ENV_NAME]) requireSettings(process.env);

// What we change in the native projects. Each function below says why. They run after the plugins, so
// `withReceiverIdAsText` can replace the receiver's id that the cast plugin has written.
module.exports = ({ config }) =>
  [
    withManifest,
    withReceiverIdAsText,
    withLinksFollowedOnce,
    withSplashRemovedByAndroid,
    withDarkSystemBars,
    withHttpLimits,
    withCastNotificationOpened,
    withLinesAsMeasured,
    withMemoryForRelease,
  ].reduce((changed, change) => change(changed), { ...config, plugins: [...config.plugins, castPlugin] });

const receiverAppId = process.env.CAST_RECEIVER_ID || undefined;

/**
 * On iOS, the cast library must not search for receivers when the app starts. The first search makes iOS ask the user
 * for access to the local network, and users only understand this question after they have pressed the cast button. So
 * the client starts the search itself at that moment. The last option is off, because it would delay the search until a
 * press on the library's own button, which the client doesn't show.
 */
const castPlugin = [
  'react-native-google-cast',
  {
    receiverAppId,
    androidPlayServicesCastFrameworkVersion: '22.1.0',
    expandedController: false,
    iosDisableDiscoveryAutostart: true,
    iosStartDiscoveryAfterFirstTapOnCastButton: false,
  },
];

const RECEIVER_ID_ENTRY = 'com.reactnative.googlecast.RECEIVER_APPLICATION_ID';
const RECEIVER_ID_STRING = 'cast_receiver_id';

/**
 * The library writes the receiver's id into Android's manifest. There, an id like 12345678 or 1234E567 becomes a
 * number, but the library later reads it as a text. A string resource stays a text.
 */
function withReceiverIdAsText(config) {
  if (!receiverAppId) return config;
  const withString = withStringsXml(config, (strings) => {
    const id = { name: RECEIVER_ID_STRING, value: receiverAppId, translatable: false };
    AndroidConfig.Strings.setStringItem([AndroidConfig.Resources.buildResourceItem(id)], strings.modResults);
    return strings;
  });
  return withAndroidManifest(withString, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      RECEIVER_ID_ENTRY,
      `@string/${RECEIVER_ID_STRING}`,
    );
    return android;
  });
}

/**
 * On Android, an app only sees the other apps that its manifest declares. The client must be able to open any app that
 * has a start screen.
 */
const startableApps = {
  action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
  category: [{ $: { 'android:name': 'android.intent.category.LAUNCHER' } }],
};

/**
 * The client locks tablets to landscape. From Android 16 on, the system ignores this lock, unless the app has this
 * property. The property has no effect any more once the app targets the Android version after 16.
 */
const LETS_TABLETS_BE_LOCKED = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/**
 * The change that Android reports when a remote control or a keyboard with arrow keys connects. If the manifest didn't
 * list it, Android would start all views anew, and an open film would end.
 */
const REMOTE_CONNECTED = 'navigation';

/**
 * Android blocks plain HTTP by default, but the demo back end only supports HTTP. A build for a real back end
 * explicitly sets the value to false, because a demo build may have set it to true in the same native project.
 */
const withManifest = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:usesCleartextTraffic'] = String(isDemo(process.env));

    const properties = (application.property ?? []).filter(({ $ }) => $['android:name'] !== LETS_TABLETS_BE_LOCKED);
    application.property = [...properties, { $: { 'android:name': LETS_TABLETS_BE_LOCKED, 'android:value': 'true' } }];

    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
    const changes = activity.$['android:configChanges'].split('|').filter((change) => change !== REMOTE_CONNECTED);
    activity.$['android:configChanges'] = [...changes, REMOTE_CONNECTED].join('|');

    const [queries] = android.modResults.manifest.queries;
    const actionOf = ({ action }) => action?.[0].$['android:name'];
    const others = (queries.intent ?? []).filter((intent) => actionOf(intent) !== actionOf(startableApps));
    queries.intent = [...others, startableApps];
    return android;
  });

/** Adds code to a file of the native project, below the line that matches `anchor`. A second time changes nothing. */
const withCode =
  (withFile, { tag, anchor, code }) =>
  (config) =>
    withFile(config, (file) => {
      const [indent] = code.match(/^ */);
      const options = { src: file.modResults.contents, newSrc: code, tag, anchor, offset: 1, comment: `${indent}//` };
      file.modResults.contents = CodeGenerator.mergeContents(options).contents;
      return file;
    });

/**
 * If Android has ended the app in the background, it later starts the app again with the same intent. Without this
 * code, the intent's link would open the same film again, or sign the user out a second time.
 */
const withLinksFollowedOnce = withCode(withMainActivity, {
  tag: 'links-followed-once',
  anchor: /class MainActivity/,
  code: `  private var hasBeenShown = false

  override fun onPostCreate(savedInstanceState: Bundle?) {
    super.onPostCreate(savedInstanceState)
    val isFromRecentApps = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) intent.data = null
  }

  // A new link may be the reason why the ended app starts again. It arrives before JavaScript runs and reads the intent.
  override fun onNewIntent(intent: android.content.Intent) {
    if (!hasBeenShown) setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onResume() {
    super.onResume()
    hasBeenShown = true
  }`,
});

/**
 * Android hands the splash screen over to an app that listens for its end, as Expo's library does to fade it out. If the
 * user leaves the app at that moment, the library stops listening, and the splash screen stays over the app for good.
 * Without a listener, Android removes the splash screen itself.
 */
const withSplashRemovedByAndroid = withCode(withMainActivity, {
  tag: 'splash-removed-by-android',
  anchor: /super\.onCreate\(/,
  code: '    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) splashScreen.clearOnExitAnimationListener()',
});

/**
 * Expo makes the app dark only after React Native has chosen the colour of the navigation bar. On a phone in light mode,
 * the bar with Android's three buttons would therefore be white below the dark pages.
 */
const withDarkSystemBars = withCode(withMainApplication, {
  tag: 'dark-system-bars',
  anchor: /super\.onCreate\(\)/,
  code: `    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(
      androidx.appcompat.app.AppCompatDelegate.MODE_NIGHT_YES
    )`,
});

/** Copies a file of `tools/android` into the code of the Android app. */
const withKotlinFile = (config, name) =>
  withDangerousMod(config, [
    'android',
    async (android) => {
      const { path } = await AndroidConfig.Paths.getMainApplicationAsync(android.modRequest.projectRoot);
      copyFileSync(join(__dirname, 'tools/android', name), join(dirname(path), name));
      return android;
    },
  ]);

const withHttpLimitsSet = withCode(withMainApplication, {
  tag: 'http-limits',
  anchor: /super\.onCreate\(\)/,
  code: '    limitHttpRequests(cacheDir)',
});

/** Adds our time limits for requests to the Android app, and sets them before React Native makes its first request. */
const withHttpLimits = (config) => withKotlinFile(withHttpLimitsSet(config), 'HttpLimits.kt');

const CAST_NOTIFICATION_ACTIVITY = {
  'android:name': '.CastNotificationActivity',
  'android:exported': 'false',
  'android:theme': '@android:style/Theme.NoDisplay',
  // Google's library ends all other activities of the task in which it opens this one. With an empty affinity, that is
  // a new task, and not the client's.
  'android:taskAffinity': '',
  'android:excludeFromRecents': 'true',
};

/**
 * While a television plays, Android shows a notification of the cast library. `tools/patches` makes a tap on it open this
 * activity, which brings the client to the front.
 */
const withCastNotificationOpened = (config) =>
  withAndroidManifest(withKotlinFile(config, 'CastNotificationActivity.kt'), (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    const isOther = ({ $ }) => $['android:name'] !== CAST_NOTIFICATION_ACTIVITY['android:name'];
    application.activity = [...application.activity.filter(isOther), { $: CAST_NOTIFICATION_ACTIVITY }];
    return android;
  });

/**
 * React Native measures a text by the widths of its letters. Since Android 15, the system breaks lines by what the letters
 * draw, and some draw beyond their width, such as J and f. The last word could then move to a line that has no room.
 */
const withLinesAsMeasured = (config) =>
  withAndroidStyles(config, (styles) => {
    AndroidConfig.Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return styles;
  });

/** With Expo's own limits, Gradle can run out of memory at the end of a release build. */
const withMemoryForRelease = (config) =>
  withGradleProperties(config, (gradle) => {
    const limits = '-Xmx4g -XX:MaxMetaspaceSize=1g';
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(gradle.modResults, 'org.gradle.jvmargs', limits);
    return gradle;
  });
