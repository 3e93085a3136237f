import type { VideoAddress, VideoSource } from './types';

/** The browser's bundler gives a file of the build as its address. */
export const toAddress = (source: VideoSource): VideoAddress =>
  typeof source === 'object' ? source : { uri: String(source) };
