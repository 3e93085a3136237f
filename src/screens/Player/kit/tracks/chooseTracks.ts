import { LANGUAGES_CAST } from 'src/services/locale/localeConstants';
import { AD_LANGUAGES_MAPPING, HOH_LANGUAGES_MAPPING, LANGUAGE_MAPPING } from 'src/services/playback/playerConstants';
import { findMatchingTrack } from './findMatchingTrack';
import { trackLanguage } from './trackLanguage';
import type { MediaTrack, NoSubtitles, SystemChoice, TrackLists, TrackPreferences } from './types';

export const NO_SUBTITLES: NoSubtitles = { type: 'disabled', title: 'SCREEN_SUBTITLE_OFF' };
const SYSTEM_CHOICE: SystemChoice = { type: 'system' };

const OFFERED_SUBTITLES = ['no', 'sv', 'da', 'fi', ...Object.keys(HOH_LANGUAGES_MAPPING)];

/** Finds the tracks that a receiver plays, by their ids. */
export const isAmong =
  (ids: readonly number[]) =>
  ({ id }: MediaTrack) =>
    id !== undefined && ids.includes(id);

/** What the user has chosen in the menu while the player is open, perhaps in another stream. */
export interface ChosenTracks {
  audioTrack?: MediaTrack;
  textTrack?: MediaTrack;
}

const threeLetterCode = (language?: string) => LANGUAGES_CAST.find(({ shortId }) => shortId === language)?.id;

/** Returns "sv" for "sa", the operator's code for Swedish tracks for the hard of hearing or with audio description. */
const plainCode = (code: string) =>
  Object.keys(LANGUAGE_MAPPING).find((language) => LANGUAGE_MAPPING[language] === code) ?? code;

const inOwnCodes = (tracks: readonly MediaTrack[] = []) =>
  tracks.map((track) => (track.language ? { ...track, language: trackLanguage(track.language) } : track));

/** Gives tracks for the hard of hearing or with audio description their own titles in the menu. */
const named = (tracks: readonly MediaTrack[], names: Readonly<Record<string, string>>) =>
  tracks.map((track) => {
    const title = names[track.language ?? ''];
    return title ? { ...track, title } : track;
  });

const inLanguage = (...languages: (string | undefined)[]) => {
  const wanted = languages.filter(Boolean);
  return ({ language }: MediaTrack) => !!language && wanted.includes(language);
};

/** Returns the first track in the first of the languages that has one. */
const findInFirst = (tracks: readonly MediaTrack[], ...languages: (string | undefined)[]) =>
  languages.map((language) => tracks.find(inLanguage(language, threeLetterCode(language)))).find(Boolean);

/**
 * Returns the subtitles in the operator's languages. If no track has a code with two letters for one of them, all
 * subtitles are returned. A track with an empty title is left out, because it isn't a real track.
 *
 * Somebody may have chosen other subtitles in the menu of a television. While they play there, they are returned, too.
 */
function offeredSubtitles(tracks: readonly MediaTrack[], playingIds: readonly number[]): readonly MediaTrack[] {
  const titled = tracks.filter(({ title }) => title !== '');
  const isNordic = inLanguage(...OFFERED_SUBTITLES);
  // Some streams mix codes with two and with three letters.
  const isOffered = inLanguage(...OFFERED_SUBTITLES, ...OFFERED_SUBTITLES.map(threeLetterCode));
  const isPlaying = isAmong(playingIds);
  const offered = titled.filter((track) => isOffered(track) || isPlaying(track));
  return named(titled.some(isNordic) ? offered : titled, HOH_LANGUAGES_MAPPING);
}

/**
 * Returns the lists for the menu, and the tracks to select when a stream has loaded. The user's earlier choice applies
 * if this stream has such a track. But if the user has asked for tracks for the hard of hearing or with audio
 * description in the settings, these have priority. `playingIds` are the tracks that a receiver plays.
 */
export function chooseTracks(
  loaded: TrackLists,
  preferences: TrackPreferences,
  chosen: ChosenTracks,
  playingIds: readonly number[] = [],
) {
  const { appLanguage } = preferences;
  // A language that was chosen in an earlier version of the client can still have the code of its stream.
  const audioLanguage = trackLanguage(preferences.audioLanguage ?? '');
  const subtitlesLanguage = trackLanguage(preferences.subtitlesLanguage ?? '');
  const audioTracks = named(inOwnCodes(loaded.audioTracks), AD_LANGUAGES_MAPPING);
  const subtitles = offeredSubtitles(inOwnCodes(loaded.textTracks), playingIds);
  const textTracks: readonly MediaTrack[] = [NO_SUBTITLES, ...subtitles];
  const subtitlesCode = threeLetterCode(subtitlesLanguage);

  const findChosen = (track: MediaTrack | undefined, tracks: readonly MediaTrack[]) =>
    track && findMatchingTrack(track, tracks);
  const audioDescription = preferences.wantsAudioDescription && LANGUAGE_MAPPING[audioLanguage];
  const hardOfHearing = preferences.wantsHardOfHearing && LANGUAGE_MAPPING[subtitlesLanguage];

  return {
    audioTracks,
    textTracks,
    audioTrack:
      // The search also accepts a track with the three-letter code of the subtitles' language. If such a track comes first,
      // it is chosen instead of the one with audio description.
      (audioDescription ? audioTracks.find(inLanguage(audioDescription, subtitlesCode)) : undefined) ??
      findChosen(chosen.audioTrack, audioTracks) ??
      findInFirst(audioTracks, audioLanguage, plainCode(audioLanguage), appLanguage) ??
      audioTracks[0],
    textTrack:
      (hardOfHearing ? findInFirst(textTracks, hardOfHearing, subtitlesCode) : undefined) ??
      findChosen(chosen.textTrack, textTracks) ??
      (subtitlesLanguage === 'off' ? NO_SUBTITLES : undefined) ??
      // In some streams, a language only has subtitles for the hard of hearing, in others only normal ones.
      findInFirst(textTracks, subtitlesLanguage, plainCode(subtitlesLanguage), LANGUAGE_MAPPING[subtitlesLanguage]) ??
      subtitles[0] ??
      SYSTEM_CHOICE,
  };
}
