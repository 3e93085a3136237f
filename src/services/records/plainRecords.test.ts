import { mergeObjects } from './plainRecords';

test('records are joined, the second one winning, and nothing comes of an empty or unwritable one', () => {
  const merged = mergeObjects({ a: 1, b: { text: '}{' } }, { a: 2, c: undefined });
  expect(Object.entries(merged ?? {})).toEqual([
    ['a', 2],
    ['b', { text: '}{' }],
  ]);
  const circular: Record<string, unknown> = {};
  circular.self = circular;
  for (const second of [undefined, {}, circular]) expect(mergeObjects({ a: 1 }, second)).toBeUndefined();
});
