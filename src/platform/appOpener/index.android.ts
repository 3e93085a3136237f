import { openApplication as startApplication } from 'expo-intent-launcher';
import { VideoDecoderProperties } from 'react-native-video';
import type { AppOpener } from './types';

/** Asked once a run: each question holds one of the device's few protection sessions until memory is tidied. */
let level: Promise<number> | undefined;

export const getDRMLevel: AppOpener['getDRMLevel'] = async () => {
  level ??= VideoDecoderProperties.getWidevineLevel();
  const number = await level;
  return number ? `L${number}` : null;
};

/** The library throws at once when the app is missing. */
export const openApplication: AppOpener['openApplication'] = async (packageName) => startApplication(packageName);
