import { LANGUAGES_CAST } from 'src/services/locale/localeConstants';
import type { MediaTrack } from './types';

const longCode = (language?: string) => LANGUAGES_CAST.find(({ shortId }) => shortId === language)?.id ?? language;

/**
 * Finds an earlier choice in the tracks of another stream. Only the language can be compared: tracks have an index on
 * the phone but an id on a receiver, and language codes have two or three letters.
 */
export function findAgain(chosen: MediaTrack, tracks: readonly MediaTrack[]): MediaTrack | undefined {
  const alike = tracks.filter(({ language, type }) =>
    chosen.language ? longCode(language) === longCode(chosen.language) : !language && type === chosen.type,
  );
  return alike.find(({ index, id }) => index === chosen.index && id === chosen.id) ?? alike[0];
}
