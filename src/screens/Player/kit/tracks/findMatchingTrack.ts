import { LANGUAGES_CAST } from 'src/services/locale/localeConstants';
import type { MediaTrack } from './types';

const longCode = (language?: string) => LANGUAGES_CAST.find(({ shortId }) => shortId === language)?.id ?? language;

/**
 * Returns the track that matches a choice from another stream or device. The tracks are compared by language, because
 * they have an `index` on the phone but an `id` on a cast receiver. The code of a language can have two letters on one
 * device and three on the other.
 */
export function findMatchingTrack(chosen: MediaTrack, tracks: readonly MediaTrack[]): MediaTrack | undefined {
  const alike = tracks.filter(({ language, type }) =>
    chosen.language ? longCode(language) === longCode(chosen.language) : !language && type === chosen.type,
  );
  return alike.find(({ index, id }) => index === chosen.index && id === chosen.id) ?? alike[0];
}
