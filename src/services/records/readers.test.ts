import { flag, listOf, number, plainValues, record, text } from './readers';

const read = record({ films: listOf(record({ id: text, year: number }, 'id')), isNew: flag });

test('a sound reply is given as it came', () => {
  const reply = { films: [{ id: 'a', year: 1999 }, { id: 'b' }], isNew: true };
  expect(read(reply)).toBe(reply);
});

test('what is wrong or unknown is left out, and the reply itself stays as it was', () => {
  const sound = { id: 'a', year: 1999 };
  const reply = () => ({ films: [sound, { id: 7, year: {} }, { year: 2001 }, null], isNew: 'yes', constructor: 1 });
  const given = reply();
  const result = read(given);
  expect(result).toStrictEqual({ films: [sound, { id: '7' }] });
  expect(result?.films?.[0]).toBe(sound);
  expect(given).toStrictEqual(reply());
});

test('under names that nobody knows, texts, numbers and flags stay as they are', () => {
  const plain = { country: 'no', segment: 12, isTrial: true, isStaff: false };
  expect(plainValues({ ...plain, other: null, list: [], more: {} })).toStrictEqual(plain);
});
