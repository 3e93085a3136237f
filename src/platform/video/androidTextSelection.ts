import type { TrackSelection, VideoTrack } from './types';

/** The names that the component gives to tracks without a title. It can't find a track by such a name. */
const MADE_UP = /^(Track|External) \d+$/;

/**
 * Android's video component can't select subtitles by their index in the whole list, because it counts the tracks of
 * each language from 0. So this selects the track by its language instead, or by its title if another track of that
 * language comes first.
 */
export function androidTextSelection(selection: TrackSelection, tracks: readonly VideoTrack[]): TrackSelection {
  const track = selection.type === 'index' ? tracks.find(({ index }) => index === selection.value) : undefined;
  if (!track) return selection;
  const { language, title } = track;
  const isFirst = (key: 'language' | 'title') => tracks.find((other) => other[key] === track[key]) === track;
  if (title && !MADE_UP.test(title) && isFirst('title') && !(language && isFirst('language'))) {
    return { type: 'title', value: title };
  }
  return language ? { type: 'language', value: language } : selection;
}
