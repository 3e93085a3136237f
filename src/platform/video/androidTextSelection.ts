import type { TrackSelection, VideoTrack } from './types';

/** The names that the component gives to tracks without a title. It can't find a track by such a name. */
const MADE_UP = /^(Track|External) \d+$/;

/**
 * Converts a selection of subtitles by index to one by language, or by title for the second track of a language.
 * Android's component counts the tracks of each language separately, and nearly every language has only one. So it
 * would find nothing for any index but 0.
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
