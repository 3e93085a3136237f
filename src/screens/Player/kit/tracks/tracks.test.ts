import { startStore } from 'src/store/testing/startStore';
import { setAudioLanguage, setSubtitlesLanguage } from 'src/store/user/actions';
import { chooseTracks, NO_SUBTITLES } from './chooseTracks';
import { createTracks } from './createTracks';
import { getCorrectTitle } from './getCorrectTitle';
import type { MediaTrack, TrackPreferences } from './types';

const preferences: TrackPreferences = {
  appLanguage: 'en',
  audioLanguage: 'no',
  subtitlesLanguage: 'no',
  wantsHardOfHearing: false,
  wantsAudioDescription: false,
};
const tracksIn = (...languages: string[]): MediaTrack[] =>
  languages.map((language, index) => ({ index, language, title: language }));

test.each<[string, string[], Partial<TrackPreferences>, string | undefined]>([
  ['the chosen language', ['sv', 'no'], {}, 'no'],
  ['the chosen language with a three-letter code', ['eng', 'nor'], {}, 'nor'],
  ['Norwegian by the code of Android’s player for "nb"', ['sv', 'no-nob'], {}, 'no'],
  ['Norwegian by its code with a region', ['sv-SE', 'nb-NO'], {}, 'no'],
  ['Norwegian by its other code with three letters', ['sv', 'nob'], {}, 'nor'],
  ['a language by its code with a region', ['nb', 'sv-SE'], { subtitlesLanguage: 'sv' }, 'sv'],
  ['none if they are off', ['sv', 'no'], { subtitlesLanguage: 'off' }, undefined],
  ['the first if the chosen language is missing', ['sv', 'da'], {}, 'sv'],
  ['the first if no language was ever chosen', ['sv', 'no'], { subtitlesLanguage: '' }, 'sv'],
  ['those for the hard of hearing if the language has no others', ['no', 'sa'], { subtitlesLanguage: 'sv' }, 'sa'],
  [
    'normal ones if the chosen language has none for the hard of hearing',
    ['no', 'sv'],
    { subtitlesLanguage: 'sa' },
    'sv',
  ],
  ['a Nordic language, because English is hidden then', ['no', 'en'], { subtitlesLanguage: 'en' }, 'no'],
  ['subtitles for the hard of hearing', ['sa', 'sv'], { subtitlesLanguage: 'sv', wantsHardOfHearing: true }, 'sa'],
  [
    'those for the hard of hearing after ordinary ones with a three-letter code',
    ['nob', 'na'],
    { wantsHardOfHearing: true },
    'na',
  ],
  [
    'normal subtitles if there are none for the hard of hearing',
    ['eng', 'swe'],
    { subtitlesLanguage: 'sv', wantsHardOfHearing: true },
    'swe',
  ],
])('chooses subtitles: %s', (_choice, languages, changes, chosen) => {
  const { textTrack } = chooseTracks({ textTracks: tracksIn(...languages) }, { ...preferences, ...changes }, {});
  expect(textTrack).toEqual(chosen ? expect.objectContaining({ language: chosen }) : NO_SUBTITLES);
});

test.each<[string, string[], Partial<TrackPreferences>, string]>([
  ['the chosen language', ['sv', 'no'], {}, 'no'],
  ['the chosen language with a three-letter code', ['swe', 'nor'], {}, 'nor'],
  ['a language that was chosen by the code of its stream', ['en', 'nb'], { audioLanguage: 'no-nob' }, 'no'],
  ['the chosen language, even if the language of the app comes first', ['en', 'no'], {}, 'no'],
  ['the language of the app if the chosen one is missing', ['fr', 'eng'], {}, 'eng'],
  [
    'the chosen language without audio description if there is none with it',
    ['en', 'sv'],
    { audioLanguage: 'sa' },
    'sv',
  ],
  ['the first if all languages are unknown', ['fr', 'de'], {}, 'fr'],
  ['a track with audio description', ['da', 'dz'], { audioLanguage: 'da', wantsAudioDescription: true }, 'dz'],
  [
    'the language of the subtitles if it comes before audio description',
    ['nor', 'dz'],
    { audioLanguage: 'da', wantsAudioDescription: true },
    'nor',
  ],
])('chooses audio: %s', (_choice, languages, changes, chosen) => {
  const { audioTrack } = chooseTracks({ audioTracks: tracksIn(...languages) }, { ...preferences, ...changes }, {});
  expect(audioTrack?.language).toBe(chosen);
});

const receivers = (language: string, id: number): MediaTrack => ({ id, type: 'text', language });
test.each<[string, MediaTrack, MediaTrack[], MediaTrack]>([
  ['at another index', tracksIn('sv', 'no')[0]!, tracksIn('no', 'sv'), tracksIn('no', 'sv')[1]!],
  ['on the phone after casting', receivers('swe', 7), tracksIn('no', 'sv'), tracksIn('no', 'sv')[1]!],
  ['on a receiver', tracksIn('no')[0]!, [receivers('eng', 5), receivers('nor', 6)], receivers('nor', 6)],
  [
    'with the same index if two tracks have the language',
    tracksIn('sv', 'sv')[1]!,
    tracksIn('sv', 'sv'),
    tracksIn('sv', 'sv')[1]!,
  ],
  ['even if the choice was to turn them off', NO_SUBTITLES, tracksIn('no', 'sv'), NO_SUBTITLES],
  ['or follows the settings if it has none', tracksIn('fi')[0]!, tracksIn('sv', 'no'), tracksIn('sv', 'no')[1]!],
])('finds the chosen subtitles in another stream: %s', (_where, textTrack, textTracks, found) => {
  expect(chooseTracks({ textTracks }, preferences, { textTrack }).textTrack).toEqual(found);
});

test('lists a track without a title, but not one with an empty title', () => {
  const textTracks = [
    { index: 0, title: '', language: 'no' },
    { index: 1, language: 'de' },
  ];
  expect(chooseTracks({ textTracks }, preferences, {}).textTracks).toEqual([NO_SUBTITLES, textTracks[1]]);
});

test('a television whose languages have three letters still offers all its subtitles', () => {
  const textTracks = tracksIn('nob', 'swe', 'eng');
  const offered = chooseTracks({ textTracks }, preferences, {}).textTracks.map(({ language }: MediaTrack) => language);
  expect(offered).toEqual([undefined, 'nor', 'swe', 'eng']);
});

test.each([
  [undefined, 'Commentary', false, 'Commentary'],
  ['dz', '', true, 'LANGUAGE_AD_DZ'],
  ['dz', '', false, 'LANGUAGE_DZ'],
  ['no', '', true, 'LANGUAGE_NO'],
  ['nor', '', false, 'LANGUAGE_NO'],
  ['bg', '', true, 'Bulgarian'],
  ['qaa', '', true, 'Qaa'],
])('returns the title of a track in "%s"', (language, title, isAudio, shown) => {
  expect(getCorrectTitle(title, language, isAudio)).toBe(shown);
});

describe('over time', () => {
  let store: ReturnType<typeof startStore>;
  beforeEach(() => {
    jest.useFakeTimers();
    store = startStore({}, {});
    store.dispatch(setSubtitlesLanguage('off'));
  });
  afterEach(() => {
    jest.useRealTimers();
  });

  test('the menu shows each choice at once, and the video plays only the last of several quick ones', () => {
    const tracks = createTracks({ onChange: () => {} });
    const [sv, no] = tracksIn('sv', 'no');
    tracks.onLoadData({ textTracks: [sv!, no!] });
    expect(tracks.getState()).toMatchObject({
      textTracks: [NO_SUBTITLES, sv, no],
      selectedTextTrack: NO_SUBTITLES,
      formattedSelectedTextTrack: { type: 'system' },
    });
    jest.advanceTimersByTime(700);
    expect(tracks.getState().formattedSelectedTextTrack).toEqual({ type: 'disabled' });

    tracks.onSelectTextTrack(no!);
    expect(tracks.getState().selectedTextTrack).toBe(no);
    jest.advanceTimersByTime(300);
    tracks.onSelectTextTrack(sv!);
    jest.advanceTimersByTime(699);
    expect(tracks.getState()).toMatchObject({
      selectedTextTrack: sv,
      formattedSelectedTextTrack: { type: 'disabled' },
    });
    jest.advanceTimersByTime(1);
    expect(tracks.getState().formattedSelectedTextTrack).toEqual({ type: 'index', value: 0 });
  });

  test('a language is kept for the next streams if the user has chosen it, but not if a stream had no other', () => {
    store.dispatch(setAudioLanguage('no'));
    const tracks = createTracks({ onChange: () => {} });
    const playsIn = (...languages: string[]) => {
      tracks.onLoadData({ audioTracks: tracksIn(...languages) });
      jest.advanceTimersByTime(700);
      return tracks.getState().selectedAudioTrack?.language;
    };
    expect([playsIn('sv'), playsIn('sv', 'no')]).toEqual(['sv', 'no']);

    tracks.onSelectAudioTrack(tracksIn('sv')[0]!);
    // The next stream may load before the choice has been applied.
    expect([playsIn('no', 'sv'), playsIn('fi', 'no'), playsIn('no', 'sv')]).toEqual(['sv', 'no', 'sv']);
  });

  test('the video component chooses by itself after a choice on a receiver', () => {
    const tracks = createTracks({ onChange: () => {} });
    tracks.onSelectAudioTrack({ id: 3, type: 'audio', language: 'no' });
    jest.advanceTimersByTime(700);
    expect(tracks.getState().formattedSelectedAudioTrack).toEqual({ type: 'system' });
  });
});
