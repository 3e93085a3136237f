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
  ['the first track of a language by that language', 1, { type: 'language', value: 'sv' }],
  ['the second track of a language by its title', 2, { type: 'title', value: 'Norsk for hørselshemmede' }],
  ['the first track in place of a second one without a title', 3, { type: 'language', value: 'sv' }],
  ['a track without a language by its title', 4, { type: 'title', value: 'Commentary' }],
  ['a track that the stream lacks by its number', 9, { type: 'index', value: 9 }],
])('Android selects %s', (_track, value, selected) => {
  expect(androidTextSelection({ type: 'index', value }, tracks)).toEqual(selected);
});

test('subtitles that are turned off stay off', () => {
  expect(androidTextSelection({ type: 'disabled' }, tracks)).toEqual({ type: 'disabled' });
});
