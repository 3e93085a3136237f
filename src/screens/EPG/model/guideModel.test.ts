import { TZDateMini } from '@date-fns/tz';
import { switchLanguage } from 'src/services/locale/translationSetup';
import { getTheDayName } from 'src/services/time/formatDate';
import type { ProgramsByChannels } from 'src/store/programs/types';
import { createProgramsGrid } from './createProgramsGrid';
import { CellType, type GuideProgram } from './gridCells';
import { createDataDayPicker, getTheDayNameTestIds, hoursOfDay } from './guideDays';
import { guidePrograms } from './guideRecords';
import { primeTimeOf } from './primeTime';

const HOUR = 3_600_000;
const midnight = new Date(2026, 2, 10).getTime();
const at = (hours: number) => midnight + hours * HOUR;
const aProgram = (id: string, startHour: number, endHour: number): GuideProgram => ({
  id,
  startTime: at(startHour),
  endTime: at(endHour),
});
const measures = { hourWidth: 300, hoursCount: 24, rowHeight: 48, padding: 2 };
const { Loading, NoData, MissingData, Program } = CellType;

/** Returns each cell as [id, type, start, width]. Start and width are in hours. */
function rowOf(...programs: GuideProgram[]) {
  const { data, layouts } = createProgramsGrid([{ id: 'c' }], { c: programs }, midnight, measures);
  return data[0]?.map(({ id, type }, index) => {
    const { x = 0, width = 0 } = layouts[0]?.[index] ?? {};
    return [id, type, x / 300, Math.round((width / 300) * 1000) / 1000];
  });
}

test('a channel without programmes has one wide cell, and so has a channel that is still loading', () => {
  const { data, layouts } = createProgramsGrid([{ id: 'a' }, { id: 'b' }], { b: [] }, midnight, measures);
  expect(data).toEqual([[{ id: 'l-a', rowIndex: 0, type: Loading }], [{ id: 'na-b', rowIndex: 1, type: NoData }]]);
  expect(layouts[1]).toEqual([{ x: 0, y: 50, width: 7200, height: 50, type: NoData }]);
});

test('when more channels arrive, the rows that are already there stay the same objects', () => {
  const news = [{ id: 'news', air_time_start: at(6) / 1000, air_time_end: at(7) / 1000 }];
  const gridOf = (programs: ProgramsByChannels) =>
    createProgramsGrid([{ id: 'a' }, { id: 'b' }], guidePrograms(programs), midnight, measures);
  const [before, after] = [gridOf({ a: news }), gridOf({ a: news, b: [] })];
  expect(after.data[0]).toBe(before.data[0]);
  expect(after.layouts[0]).toBe(before.layouts[0]);
  expect(after.data[1]).not.toEqual(before.data[1]);
});

test.each([
  [
    'the time before and after a programme is filled',
    [aProgram('p', 10, 11)],
    [
      ['na-c-0', MissingData, 0, 10],
      ['p', Program, 10, 1],
      ['na-c-0', MissingData, 11, 13],
    ],
  ],
  ['programmes that reach into other days are cut', [aProgram('p', -2, 26)], [['p', Program, 0, 24]]],
  [
    'a programme that begins before the last one ends is shown from that end on, unless another one begins there',
    [
      aProgram('p', 0, 10),
      aProgram('lost', 9, 12),
      aProgram('q', 10, 12),
      aProgram('short', 10, 11),
      aProgram('late', 11, 24),
    ],
    [
      ['p', Program, 0, 10],
      ['q', Program, 10, 2],
      ['late', Program, 12, 12],
    ],
  ],
  [
    'a film that began yesterday stays, even if another programme begins at midnight',
    [aProgram('film', -2, 2), aProgram('news', 0, 1), aProgram('p', 2, 24)],
    [
      ['film', Program, 0, 2],
      ['p', Program, 2, 22],
    ],
  ],
  [
    'a programme without times is left out',
    [{ id: 'x', startTime: 0, endTime: 0 }, aProgram('p', 0, 24)],
    [['p', Program, 0, 24]],
  ],
])('%s', (_case, programs, cells) => {
  expect(rowOf(...programs)).toEqual(cells);
});

test.each([
  ['no', '2026-03-10T21:00:00+01:00'],
  ['se', '2026-03-10T20:00:00+01:00'],
  ['fi', '2026-03-10T21:00:00+02:00'],
  ['gb', '2026-03-10T21:00:00+01:00'],
])('prime time in %s is at %s', (country, time) => {
  expect(primeTimeOf(country, at(14))).toBe(new Date(time).getTime());
});

test('a day on which the clock changes is shorter or longer', () => {
  const hoursOf = (month: number, day: number) => hoursOfDay(new TZDateMini(2026, month, day, 'Europe/Oslo'));
  expect([hoursOf(2, 28), hoursOf(2, 29), hoursOf(9, 25)]).toEqual([24, 23, 25]);
});

test('the list has a week before and after today, and the days next to today have names', async () => {
  jest.useFakeTimers({ now: at(23.5) });
  await switchLanguage('en');
  const days = createDataDayPicker();
  expect(days).toHaveLength(15);
  expect(days.slice(6, 9).map(getTheDayNameTestIds)).toEqual(['yesterday', 'today', 'tomorrow']);
  expect(days[7]?.getTime()).toBe(midnight);
  expect(getTheDayName(new Date(2026, 2, 5))).toBe('Thu, 5 Mar');
  jest.useRealTimers();
});
