const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const SERVICE_ADDRESS = /^EXPO_PUBLIC_(PROD|PRE_PROD|STAGE)_\w+_URL$/;

/** A build without the address of a real service talks to the demo back end only. */
const isDemo = !Object.entries(process.env).some(([name, value]) => value && SERVICE_ADDRESS.test(name));

/**
 * Android refuses plain HTTP, which is all that the demo back end speaks. A real build says so, too: the native project that
 * it changes may be that of a demo.
 */
module.exports = ({ config }) =>
  withAndroidManifest(config, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:usesCleartextTraffic'] = String(isDemo);
    return android;
  });
