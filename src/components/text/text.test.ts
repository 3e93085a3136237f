import { fillPlaceholders } from './fillPlaceholders';
import { formattedTextLayoutLines } from './textLayoutLines';

test('placeholders are filled everywhere, with the value as written', () => {
  expect(fillPlaceholders('%code% and %code%, %other%', { code: '$& $1', unused: 1 })).toBe('$& $1 and $& $1, %other%');
});

test('laid-out lines count without their trailing blanks', () => {
  const lines = ['12345678  ', '1234567890', '1234567890'].map((text) => ({ text }));
  expect(formattedTextLayoutLines(lines)).toEqual({ linesLength: 28, showLines: 18 });
});
