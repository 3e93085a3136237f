import { isAudioTrackSelected, isTextTrackSelected } from './isTrackSelected';

const off = { type: 'disabled', title: 'SCREEN_SUBTITLE_OFF' };
const norwegian = { index: 0, language: 'no', title: 'Norsk' };
const swedish = { index: 1, language: 'sv', title: 'Svenska' };

test('marks every audio track in the chosen language', () => {
  expect(isAudioTrackSelected({ index: 2, language: 'no' }, norwegian)).toBe(true);
  expect(isAudioTrackSelected(swedish, norwegian)).toBe(false);
});

test.each([
  ['nothing before the first choice', [off, norwegian, swedish], undefined, []],
  ['the chosen language', [off, norwegian, swedish], swedish, [swedish]],
  ['"off" if it was chosen', [off, norwegian, swedish], off, [off]],
  ['"off" if it is the only entry', [off], swedish, [off]],
])('marks %s', (_fact, tracks, selected, marked) => {
  expect(tracks.filter((track) => isTextTrackSelected(track, selected, tracks.length))).toEqual(marked);
});
