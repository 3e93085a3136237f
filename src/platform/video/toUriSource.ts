import type { UriSource, VideoSource } from './types';

/**
 * Converts a source to an address. In a browser, a file of the build is already an address, not a number as on phones.
 */
export const toUriSource = (source: VideoSource): UriSource =>
  typeof source === 'object' ? source : { uri: String(source) };
