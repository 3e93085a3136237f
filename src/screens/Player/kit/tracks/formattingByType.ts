import type { TrackSelection } from 'src/platform/video/types';
import type { MediaTrack } from './types';

/**
 * Converts a track into a selection for the video component. A track of a cast receiver has no index, so the component
 * chooses by itself.
 */
export function formattingByType(track?: MediaTrack): TrackSelection {
  if (track?.index !== undefined) return { type: 'index', value: track.index };
  return { type: track?.type === 'disabled' ? 'disabled' : 'system' };
}
