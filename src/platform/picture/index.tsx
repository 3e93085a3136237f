import { Image } from 'expo-image';
import type { MeasurePicture } from './types';

export { Image, type ImageProps, type ImageStyle } from 'expo-image';

/** Loads it the way it is drawn: another loader would fetch it a second time, and knows fewer formats. */
export const measurePicture: MeasurePicture = (address) => Image.loadAsync(address);
