import type { VideoAddress, VideoSource } from './types';

export const toAddress = (source: VideoSource): VideoAddress =>
  typeof source === 'object' ? source : { uri: String(source) };
