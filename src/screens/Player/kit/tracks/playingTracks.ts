import { isAmong, NO_SUBTITLES } from './chooseTracks';
import type { TrackLists } from './types';

/** Returns the tracks that a receiver plays, by their ids. If none of the subtitles are among them, they are off. */
export function playingTracks({ audioTracks, textTracks }: Required<TrackLists>, ids: readonly number[]) {
  const isPlaying = isAmong(ids);
  return {
    selectedAudioTrack: audioTracks.find(isPlaying),
    selectedTextTrack: textTracks.find(isPlaying) ?? NO_SUBTITLES,
  };
}
