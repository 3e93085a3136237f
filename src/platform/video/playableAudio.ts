import type { VideoTrack } from './types';

const isDolby = ({ type }: VideoTrack) => /^audio\/(e?ac3|ac4)/.test(type ?? '');

/**
 * Leaves one kind of sound in each language that has both Dolby and other sound. Many Android phones can't decode Dolby,
 * and a film ends with an error if such a track is selected. A phone that can decode it has usually selected Dolby by
 * itself, and keeps it. iOS reports no types, and lists each language only once.
 */
export function playableAudio<Track extends VideoTrack & { selected?: boolean }>(tracks: Track[]): Track[] {
  const playsDolby = tracks.some((track) => track.selected && isDolby(track));
  const isPreferred = (track: Track) => isDolby(track) === playsDolby;
  return tracks.filter(
    (track) => isPreferred(track) || !tracks.some((other) => other.language === track.language && isPreferred(other)),
  );
}
