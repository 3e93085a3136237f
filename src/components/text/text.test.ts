import { fillPlaceholders } from './fillPlaceholders';
import { formattedTextLayoutLines } from './textLayoutLines';

test('every placeholder is replaced, and its value is inserted unchanged', () => {
  expect(fillPlaceholders('%code% and %code%, %other%', { code: '$& $1', unused: 1 })).toBe('$& $1 and $& $1, %other%');
});

test('counts the characters of laid-out lines without trailing spaces', () => {
  const lines = ['12345678  ', '1234567890', '1234567890'].map((text) => ({ text }));
  expect(formattedTextLayoutLines(lines)).toEqual({ linesLength: 28, showLines: 18 });
});
