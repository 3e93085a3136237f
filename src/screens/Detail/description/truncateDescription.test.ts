import { truncateDescription } from './truncateDescription';

test.each([
  ['that fits stays whole', 120, 'MORE', 40, undefined],
  ['that is longer makes room for the label', 121, 'MORE', 40, 112],
  ['makes less room for a shorter label', 121, 'MER', 40, 113],
  ['is replaced by the label until the length of a line is known', 10, 'MORE', 0, 0],
])('a text %s', (_name, length, label, charsPerLine, keptLength) => {
  const teaser = truncateDescription('x'.repeat(length), label, { charsPerLine, numberOfLines: 3 });
  expect(teaser).toBe(keptLength === undefined ? undefined : `${'x'.repeat(keptLength)}...   `);
});
