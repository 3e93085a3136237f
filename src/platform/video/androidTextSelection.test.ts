import { androidTextSelection } from './androidTextSelection';
import type { VideoTrack } from './types';

const tracks: VideoTrack[] = [
  { index: 0, language: 'no', title: 'Norsk' },
  { index: 1, language: 'sv', title: 'Track 2' },
  { index: 2, language: 'no', title: 'Norsk for hørselshemmede' },
  { index: 3, language: 'sv', title: 'Track 4' },
  { index: 4, title: 'Commentary' },
];

test.each([
  ['the first of its language by that', 1, { type: 'language', value: 'sv' }],
  ['a second one by its title', 2, { type: 'title', value: 'Norsk for hørselshemmede' }],
  ['a second one without a title as the first', 3, { type: 'language', value: 'sv' }],
  ['one without a language by its title', 4, { type: 'title', value: 'Commentary' }],
  ['one that the stream lacks as it was', 9, { type: 'index', value: 9 }],
])('Android is asked for %s', (_track, value, asked) => {
  expect(androidTextSelection({ type: 'index', value }, tracks)).toEqual(asked);
});

test('no subtitles stay none', () => {
  expect(androidTextSelection({ type: 'disabled' }, tracks)).toEqual({ type: 'disabled' });
});
