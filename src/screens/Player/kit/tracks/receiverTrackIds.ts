import { findMatchingTrack } from './findMatchingTrack';
import type { MediaTrack } from './types';

interface TracksOnReceiver {
  audioTracks: readonly MediaTrack[];
  textTracks: readonly MediaTrack[];
  selectedAudioTrack?: MediaTrack;
  selectedTextTrack?: MediaTrack;
}

/**
 * Returns the ids of the tracks that a cast receiver should play: one for audio, and one for subtitles unless they are
 * off. Returns undefined until the receiver has reported its tracks, because an empty list would turn off the tracks
 * that the receiver has chosen.
 */
export function receiverTrackIds(tracks: TracksOnReceiver): number[] | undefined {
  const choose = (offered: readonly MediaTrack[], chosen: MediaTrack | undefined) => {
    const onReceiver = offered.filter(({ id }) => id !== undefined);
    return chosen?.type === 'disabled'
      ? undefined
      : ((chosen && findMatchingTrack(chosen, onReceiver)) ?? onReceiver[0]);
  };
  const { audioTracks, textTracks } = tracks;
  if (![...audioTracks, ...textTracks].some(({ id }) => id !== undefined)) return undefined;
  return [choose(audioTracks, tracks.selectedAudioTrack), choose(textTracks, tracks.selectedTextTrack)].flatMap(
    (track) => track?.id ?? [],
  );
}
