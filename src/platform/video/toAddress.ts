import type { VideoAddress, VideoSource } from './types';

/**
 * Converts a source to an address. In a browser, a file of the build is already an address, not a number as on phones.
 */
export const toAddress = (source: VideoSource): VideoAddress =>
  typeof source === 'object' ? source : { uri: String(source) };
