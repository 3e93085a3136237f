import type { NowNextData } from 'src/services/content/types';
import { getCurrentPrograms } from './getCurrentPrograms';

const program = (id: string, hour: number) => ({ id, air_time_start: hour * 3600, air_time_end: (hour + 1) * 3600 });
const [news, film, late] = [program('news', 20), program('film', 21), program('late', 22)];
const record = { now: news, next: film, future: late } as NowNextData;
const before = { current: { id: 'before' }, next: { id: 'after' } };
const at = (hour: number) => hour * 3_600_000;

test.each([
  ['the first is on', 20.5, record, { current: news, next: film }],
  ['the second is on', 21.5, record, { current: film, next: late }],
  ['the third is on', 22.5, record, { current: late }],
  ['one ends and the next begins', 21, record, before],
  ['all have ended', 23.5, record, before],
  ['it is unknown what follows the second', 21.5, { ...record, future: {} }, { current: film, next: undefined }],
  ['it is unknown what follows the first', 20.5, { ...record, next: {} }, { current: news, next: before.next }],
])('the programmes on a channel’s tile when %s', (_, hour, known, shown) => {
  expect(getCurrentPrograms(before, known as NowNextData, at(hour))).toEqual(shown);
});

test('the tile of a match that runs over gets its new end', () => {
  const longer = { ...film, air_time_end: 23 * 3600 };
  const shown = getCurrentPrograms({ current: film }, { now: longer, next: {}, future: {} } as NowNextData, at(21.5));
  expect(shown.current).toBe(longer);
});
