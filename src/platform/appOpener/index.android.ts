import { openApplication as startApplication } from 'expo-intent-launcher';
import { VideoDecoderProperties } from 'react-native-video';
import type { AppOpener } from './types';

export const getDRMLevel: AppOpener['getDRMLevel'] = async () => {
  const level = await VideoDecoderProperties.getWidevineLevel();
  return level ? `L${level}` : null;
};

/** The library throws at once when the app is missing. */
export const openApplication: AppOpener['openApplication'] = async (packageName) => startApplication(packageName);
