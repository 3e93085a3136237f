import { startStore } from 'src/store/testing/startStore';
import { setSubtitlesLanguage } from 'src/store/user/actions';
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
  ['its three-letter form', ['eng', 'nor'], {}, 'nor'],
  ['none when they are switched off', ['sv', 'no'], { subtitlesLanguage: 'off' }, undefined],
  ['the first where the chosen language is missing', ['sv', 'da'], {}, 'sv'],
  ['the first where no language was ever chosen', ['sv', 'no'], { subtitlesLanguage: '' }, 'sv'],
  ['a Nordic one where English is hidden', ['no', 'en'], { subtitlesLanguage: 'en' }, 'no'],
  ['those for the hard of hearing', ['sa', 'sv'], { subtitlesLanguage: 'sv', wantsHardOfHearing: true }, 'sa'],
  ['plain ones in their place', ['eng', 'swe'], { subtitlesLanguage: 'sv', wantsHardOfHearing: true }, 'swe'],
])('subtitles: %s', (_choice, languages, changes, chosen) => {
  const { textTrack } = chooseTracks({ textTracks: tracksIn(...languages) }, { ...preferences, ...changes }, {});
  expect(textTrack).toEqual(chosen ? expect.objectContaining({ language: chosen }) : NO_SUBTITLES);
});

test.each<[string, string[], Partial<TrackPreferences>, string]>([
  ['the chosen language', ['sv', 'no'], {}, 'no'],
  ['its three-letter form', ['swe', 'nor'], {}, 'nor'],
  ['the app language where that comes first', ['en', 'no'], {}, 'en'],
  ['the first of unknown ones', ['fr', 'de'], {}, 'fr'],
  ['audio description', ['da', 'dz'], { audioLanguage: 'da', wantsAudioDescription: true }, 'dz'],
  ['the subtitles’ language before it', ['nor', 'dz'], { audioLanguage: 'da', wantsAudioDescription: true }, 'nor'],
])('sound: %s', (_choice, languages, changes, chosen) => {
  const { audioTrack } = chooseTracks({ audioTracks: tracksIn(...languages) }, { ...preferences, ...changes }, {});
  expect(audioTrack?.language).toBe(chosen);
});

const receivers = (language: string, id: number): MediaTrack => ({ id, type: 'text', language });
test.each<[string, MediaTrack, MediaTrack[], MediaTrack]>([
  ['at another place', tracksIn('sv', 'no')[0]!, tracksIn('no', 'sv'), tracksIn('no', 'sv')[1]!],
  ['once the phone plays again', receivers('swe', 7), tracksIn('no', 'sv'), tracksIn('no', 'sv')[1]!],
  ['on a receiver', tracksIn('no')[0]!, [receivers('eng', 5), receivers('nor', 6)], receivers('nor', 6)],
  ['as the same one of two', tracksIn('sv', 'sv')[1]!, tracksIn('sv', 'sv'), tracksIn('sv', 'sv')[1]!],
  ['as none', NO_SUBTITLES, tracksIn('no', 'sv'), NO_SUBTITLES],
  ['where there were none to choose from', { type: 'system' }, tracksIn('sv', 'no'), tracksIn('sv', 'no')[1]!],
])('chosen subtitles are found in another stream: %s', (_where, selectedTextTrack, textTracks, found) => {
  expect(chooseTracks({ textTracks }, preferences, { selectedTextTrack }).textTrack).toEqual(found);
});

test('a track with an empty title is not listed; one without a title is', () => {
  const textTracks = [
    { index: 0, title: '', language: 'no' },
    { index: 1, language: 'de' },
  ];
  expect(chooseTracks({ textTracks }, preferences, {}).textTracks).toEqual([NO_SUBTITLES, textTracks[1]]);
});

test.each([
  [undefined, 'Commentary', false, 'Commentary'],
  ['dz', '', true, 'LANGUAGE_AD_DZ'],
  ['dz', '', false, 'LANGUAGE_DZ'],
  ['no', '', true, 'LANGUAGE_NO'],
  ['nor', '', false, 'LANGUAGE_NO'],
  ['bg', '', true, 'Bulgarian'],
  ['qaa', '', true, 'Qaa'],
])('a track in "%s" is called by its language', (language, title, isAudio, shown) => {
  expect(getCorrectTitle(title, language, isAudio)).toBe(shown);
});

describe('over time', () => {
  beforeEach(() => {
    jest.useFakeTimers();
    startStore({}, {}).dispatch(setSubtitlesLanguage('off'));
  });
  afterEach(() => {
    jest.useRealTimers();
  });

  test('the lists show at once, the last choice of a quick row later, and it stays for the next stream', () => {
    const tracks = createTracks({ onChange: () => {} });
    const [sv, no] = tracksIn('sv', 'no');
    tracks.onLoadData({ textTracks: [sv!, no!] });
    expect(tracks.getState()).toMatchObject({ textTracks: [NO_SUBTITLES, sv, no] });
    expect(tracks.getState().selectedTextTrack).toBeUndefined();
    jest.advanceTimersByTime(700);
    expect(tracks.getState().formattedSelectedTextTrack).toEqual({ type: 'disabled' });

    tracks.onSelectTextTrack(no);
    jest.advanceTimersByTime(300);
    tracks.onSelectTextTrack(sv);
    jest.advanceTimersByTime(699);
    expect(tracks.getState().selectedTextTrack).toBe(NO_SUBTITLES);
    jest.advanceTimersByTime(1);
    expect(tracks.getState().formattedSelectedTextTrack).toEqual({ type: 'index', value: 0 });

    tracks.onLoadData({ textTracks: tracksIn('fi', 'da') });
    jest.advanceTimersByTime(700);
    expect(tracks.getState().selectedTextTrack).toBe(sv);
  });

  test('a receiver’s track leaves the choice to the video component', () => {
    const tracks = createTracks({ onChange: () => {} });
    tracks.onSelectAudioTrack({ id: 3, type: 'audio', language: 'no' });
    jest.advanceTimersByTime(700);
    expect(tracks.getState().formattedSelectedAudioTrack).toEqual({ type: 'system' });
  });
});
