import type { TrackSelection } from 'src/platform/video/types';
import type { MediaTrack } from './types';

/** What the video component is told to play. A cast receiver's track has no number there: the component then chooses. */
export function formattingByType(track?: MediaTrack): TrackSelection {
  if (track?.index !== undefined) return { type: 'index', value: track.index };
  return { type: track?.type === 'disabled' ? 'disabled' : 'system' };
}
