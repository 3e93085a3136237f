import { flag, listOf, number, plainValues, record, text } from './readers';

const read = record({ films: listOf(record({ id: text, year: number }, 'id')), isNew: flag });

test('a valid response is returned itself, not as a copy', () => {
  const response = { films: [{ id: 'a', year: 1999 }, { id: 'b' }], isNew: true };
  expect(read(response)).toBe(response);
});

test('wrong and unknown fields are left out, and the response itself is not changed', () => {
  const sound = { id: 'a', year: 1999 };
  const response = () => ({ films: [sound, { id: 7, year: {} }, { year: 2001 }, null], isNew: 'yes', constructor: 1 });
  const given = response();
  const result = read(given);
  expect(result).toStrictEqual({ films: [sound, { id: '7' }] });
  expect(result?.films?.[0]).toBe(sound);
  expect(given).toStrictEqual(response());
});

test('of an object with unknown names, texts, numbers and flags are kept', () => {
  const plain = { country: 'no', segment: 12, isTrial: true, isStaff: false };
  expect(plainValues({ ...plain, other: null, list: [], more: {} })).toStrictEqual(plain);
});
