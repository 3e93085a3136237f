import { Image } from 'expo-image';
import type { GetImageSize } from './types';

export { Image, type ImageProps, type ImageStyle } from 'expo-image';

/**
 * Loads the picture with the library that renders it. Another loader would download it a second time, and supports
 * fewer formats.
 */
export const getImageSize: GetImageSize = (url) => Image.loadAsync(url);
