import { openApplication as startApplication } from 'expo-intent-launcher';
import { VideoDecoderProperties } from 'react-native-video';
import type { AppOpener } from './types';

/**
 * The Widevine security level. It is requested only once per run, because each request occupies one of the device's few
 * DRM sessions until the next garbage collection.
 */
let level: Promise<number> | undefined;

export const getDRMLevel: AppOpener['getDRMLevel'] = async () => {
  level ??= VideoDecoderProperties.getWidevineLevel();
  const number = await level;
  return number ? `L${number}` : null;
};

/**
 * This function is `async`, so that callers get a rejected promise if the app is missing. The library itself throws an
 * error at once.
 */
export const openApplication: AppOpener['openApplication'] = async (packageName) => startApplication(packageName);
