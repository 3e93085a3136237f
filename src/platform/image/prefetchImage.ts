import { Image } from 'expo-image';
import { isIos } from '../os';

/**
 * Loads a picture that will soon be shown. Does nothing on Android: if a picture is shown before it has loaded, the
 * library downloads it a second time there. On a slow connection, it would then appear later.
 */
export function prefetchImage(url: string) {
  if (isIos()) void Image.prefetch(url);
}
