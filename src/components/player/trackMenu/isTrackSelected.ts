import type { MediaTrack } from 'src/components/playerKit/tracks/types';

/** Tracks of one language count as one: the menu has nothing else to tell them apart by. */
export const isAudioTrackSelected = (track: MediaTrack, selected?: MediaTrack) => track.language === selected?.language;

export function isTextTrackSelected(track: MediaTrack, selected: MediaTrack | undefined, trackCount: number): boolean {
  // Where "off" is all there is, it holds whatever an earlier stream had.
  if (trackCount === 1) return true;
  return track.language ? track.language === selected?.language : track.title === selected?.title;
}
