import { mergeObjects } from './plainRecords';

test('the second object replaces fields of the first, and an empty or circular one gives undefined', () => {
  const merged = mergeObjects({ a: 1, b: { text: '}{' } }, { a: 2, c: undefined });
  expect(Object.entries(merged ?? {})).toEqual([
    ['a', 2],
    ['b', { text: '}{' }],
  ]);
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  for (const second of [undefined, {}, circular]) expect(mergeObjects({ a: 1 }, second)).toBeUndefined();
});
