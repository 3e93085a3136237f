import type { TrackSelection, VideoTrack } from './types';

/** The names that the component gives to tracks without a title. It can't find a track by such a name. */
const MADE_UP = /^(Track|External) \d+$/;

/**
 * Converts a selection of subtitles to one that Android's component understands. For the component, an index is the
 * position among the tracks of one language, and nearly every language has only one track. So it would find nothing for
 * any index but 0. This selects the track by its language instead, and the second track of a language by its title, if
 * it has one.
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
