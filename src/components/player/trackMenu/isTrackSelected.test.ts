import { isAudioTrackSelected, isTextTrackSelected } from './isTrackSelected';

const off = { type: 'disabled', title: 'SCREEN_SUBTITLE_OFF' };
const norwegian = { index: 0, language: 'no', title: 'Norsk' };
const swedish = { index: 1, language: 'sv', title: 'Svenska' };

test('every sound of the chosen language is marked', () => {
  expect(isAudioTrackSelected({ index: 2, language: 'no' }, norwegian)).toBe(true);
  expect(isAudioTrackSelected(swedish, norwegian)).toBe(false);
});

test.each([
  ['before the first choice nothing', [off, norwegian, swedish], undefined, []],
  ['the chosen language', [off, norwegian, swedish], swedish, [swedish]],
  ['no subtitles', [off, norwegian, swedish], off, [off]],
  ['what is there alone', [off], swedish, [off]],
])('marked is %s', (_fact, tracks, selected, marked) => {
  expect(tracks.filter((track) => isTextTrackSelected(track, selected, tracks.length))).toEqual(marked);
});
