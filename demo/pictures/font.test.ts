import { fonts } from './text';

test('a letter is drawn with all its parts, and a space has a width but no shape', () => {
  const place = { x: 0, y: 0, size: 10 };
  const contours = (text: string) => fonts.bold.draw(text, place).match(/M/g)?.length ?? 0;
  // An A consists of an outline and its hole, and the ring above an Å of two more contours.
  expect(['A', 'Å', 'AÅ', ' '].map(contours)).toEqual([2, 4, 6, 0]);
  expect(fonts.bold.width('A Å')).toBeCloseTo(2 * fonts.bold.width('A') + fonts.bold.width(' '));
});
