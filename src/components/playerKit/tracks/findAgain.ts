import { LANGUAGES_CAST } from 'src/services/locale/localeConstants';
import type { MediaTrack } from './types';

const longCode = (language?: string) => LANGUAGES_CAST.find(({ shortId }) => shortId === language)?.id ?? language;

/**
 * What another stream has of an earlier choice. Phones number their tracks, receivers give them ids, and either may write a
 * language with two letters or three: only the language itself holds everywhere.
 */
export function findAgain(chosen: MediaTrack, tracks: readonly MediaTrack[]): MediaTrack | undefined {
  const alike = tracks.filter(({ language, type }) =>
    chosen.language ? longCode(language) === longCode(chosen.language) : !language && type === chosen.type,
  );
  return alike.find(({ index, id }) => index === chosen.index && id === chosen.id) ?? alike[0];
}
