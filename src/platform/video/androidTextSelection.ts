import type { TrackSelection, VideoTrack } from './types';

/** What the component calls a track that has no title of its own. It doesn't find it by that name. */
const MADE_UP = /^(Track|External) \d+$/;

/**
 * Subtitles by what Android's component finds them by. It takes a number for the place within one language's group, where
 * hardly any has more than one: every number but 0 would find nothing. Of two tracks in one language it finds the second by
 * its title, if it has one.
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
