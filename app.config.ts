import type { ConfigContext, ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';

const SERVICE_ADDRESS = /^EXPO_PUBLIC_(PROD|PRE_PROD|STAGE)_\w+_URL$/;

/** A build without the address of a real service talks to the demo back end only. */
const isDemo = !Object.entries(process.env).some(([name, value]) => value && SERVICE_ADDRESS.test(name));

/**
 * Android refuses plain HTTP, which is all that the demo back end speaks. Written for real builds, too: the native project
 * may still be that of a demo.
 */
export default ({ config }: ConfigContext): ExpoConfig =>
  withAndroidManifest(config as ExpoConfig, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:usesCleartextTraffic'] = isDemo ? 'true' : 'false';
    return android;
  });
