const { LOADED_ENV_NAME } = require('@expo/env');
const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withMainActivity,
  withStringsXml,
} = require('expo/config-plugins');
const { isDemo, requireSettings } = require('./tools/settings/requiredSettings');

// The native projects are made without the bundler, which looks at the settings, too. A build also reads this file before
// it has read `.env`, when only the shell's settings are there.
if (process.env[LOADED_ENV_NAME]) requireSettings(process.env);

const receiverAppId = process.env.CAST_RECEIVER_ID || undefined;

/**
 * The client draws its own cast button and dialog, so discovery must not wait for a tap on the library's. On iOS it starts
 * with the first press on ours: the system then asks for the local network when the user knows why.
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
 * The library writes the id into the manifest, where one like 12345678 or 1234E567 becomes a number, and then looks for a
 * text. A string resource stays one.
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

/** Android shows a client only those other apps that it says it looks for: ours opens any that has a start screen. */
const startableApps = {
  action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
  category: [{ $: { 'android:name': 'android.intent.category.LAUNCHER' } }],
};

/**
 * Tablets lie, and from Android 16 the system turns them all the same, unless the client asks for the older behaviour. The
 * system stops listening once the client is built for the version after that.
 */
const LETS_TABLETS_BE_LOCKED = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/**
 * Android refuses plain HTTP, which is all that the demo back end speaks. A real build says so, too: the native project that
 * it changes may be that of a demo.
 */
const withManifest = (config) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:usesCleartextTraffic'] = String(isDemo(process.env));

    const properties = (application.property ?? []).filter(({ $ }) => $['android:name'] !== LETS_TABLETS_BE_LOCKED);
    application.property = [...properties, { $: { 'android:name': LETS_TABLETS_BE_LOCKED, 'android:value': 'true' } }];

    const [queries] = android.modResults.manifest.queries;
    const actionOf = ({ action }) => action?.[0].$['android:name'];
    const others = (queries.intent ?? []).filter((intent) => actionOf(intent) !== actionOf(startableApps));
    queries.intent = [...others, startableApps];
    return android;
  });

/**
 * Android starts a client that it has ended in the background by the same intent again: its link would open the same film
 * anew, or sign the user out a second time.
 */
const FORGET_FOLLOWED_LINK = `  private var hasBeenShown = false

  override fun onPostCreate(savedInstanceState: Bundle?) {
    super.onPostCreate(savedInstanceState)
    val isFromRecentApps = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecentApps) intent.data = null
  }

  // A new link may be what brings the ended client back. It comes before the client's code runs, which then asks for it.
  override fun onNewIntent(intent: android.content.Intent) {
    if (!hasBeenShown) setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onResume() {
    super.onResume()
    hasBeenShown = true
  }`;

const withLinksFollowedOnce = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = CodeGenerator.mergeContents({
      src: activity.modResults.contents,
      newSrc: FORGET_FOLLOWED_LINK,
      tag: 'links-followed-once',
      anchor: /class MainActivity/,
      offset: 1,
      comment: '  //',
    });
    activity.modResults.contents = contents;
    return activity;
  });

// What is changed here comes after the changes of the plugins.
module.exports = ({ config }) =>
  withLinksFollowedOnce(withReceiverIdAsText(withManifest({ ...config, plugins: [...config.plugins, castPlugin] })));
