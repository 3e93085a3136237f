import { findAgain } from './findAgain';
import type { MediaTrack } from './types';

interface TracksOnReceiver {
  audioTracks: readonly MediaTrack[];
  textTracks: readonly MediaTrack[];
  selectedAudioTrack?: MediaTrack;
  selectedTextTrack?: MediaTrack;
}

/**
 * What a cast receiver is to play: one sound, and subtitles unless they are off. Nothing is known before the receiver has
 * told of its tracks; an empty list would silence what it finds by itself.
 */
export function receiverTrackIds(tracks: TracksOnReceiver): number[] | undefined {
  const choose = (offered: readonly MediaTrack[], chosen: MediaTrack | undefined) => {
    const onReceiver = offered.filter(({ id }) => id !== undefined);
    return chosen?.type === 'disabled' ? undefined : ((chosen && findAgain(chosen, onReceiver)) ?? onReceiver[0]);
  };
  const { audioTracks, textTracks } = tracks;
  if (![...audioTracks, ...textTracks].some(({ id }) => id !== undefined)) return undefined;
  return [choose(audioTracks, tracks.selectedAudioTrack), choose(textTracks, tracks.selectedTextTrack)].flatMap(
    (track) => track?.id ?? [],
  );
}
