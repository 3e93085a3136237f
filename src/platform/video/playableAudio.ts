import type { VideoTrack } from './types';

const isDolby = ({ type }: VideoTrack) => /^audio\/(e?ac3|ac4)/.test(type ?? '');

/**
 * Leaves out Dolby sound in languages that also have other sound. Many Android phones can't decode Dolby, and a film
 * ends with an error if such a track is selected. A phone that can decode it keeps all tracks: its player has usually
 * selected one with Dolby by itself. iOS reports no types, and lists each language only once.
 */
export const playableAudio = <Track extends VideoTrack & { selected?: boolean }>(tracks: Track[]): Track[] =>
  tracks.some((track) => track.selected && isDolby(track))
    ? tracks
    : tracks.filter(
        (track) => !isDolby(track) || !tracks.some((other) => other.language === track.language && !isDolby(other)),
      );
