import type { MediaTrack } from '../kit/tracks/types';

/** All audio tracks in the selected language count as selected, because the menu gives them the same name. */
export const isAudioTrackSelected = (track: MediaTrack, selected?: MediaTrack) => track.language === selected?.language;

export function isTextTrackSelected(track: MediaTrack, selected: MediaTrack | undefined, trackCount: number): boolean {
  // If "off" is the only entry, it is selected, even if the user has chosen subtitles for an earlier stream.
  if (trackCount === 1) return true;
  return track.language ? track.language === selected?.language : track.title === selected?.title;
}
