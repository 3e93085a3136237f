import { openApplication as startApplication } from 'expo-intent-launcher';
import { VideoDecoderProperties } from 'react-native-video';
import type { AppOpener } from './types';

/**
 * The library is asked only once per run: each call occupies one of the device's few DRM sessions until the next
 * garbage collection.
 */
let level: Promise<number> | undefined;

export const getDRMLevel: AppOpener['getDRMLevel'] = async () => {
  level ??= VideoDecoderProperties.getWidevineLevel();
  const number = await level;
  return number ? `L${number}` : null;
};

/** An `async` function, so that it rejects if the app is missing: the library itself throws an error instead. */
export const openApplication: AppOpener['openApplication'] = async (packageName) => startApplication(packageName);
