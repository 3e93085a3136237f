import { subDays } from 'date-fns/subDays';
import { isCatchup, isFuture, isLive, isOnAir, isPast } from './airTimes';

const now = new Date(2026, 5, 3, 12).getTime();
beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());
const agoSeconds = (days: number) => subDays(now, days).getTime() / 1000;

test('a programme is on air strictly between its start and its end', () => {
  const program = { air_time_start: 1000, air_time_end: 2000 };
  const momentsMs = [999_999, 1_000_000, 1_000_001, 1_999_999, 2_000_000];
  expect(momentsMs.map((ms) => isOnAir(program, ms))).toEqual([false, false, true, true, false]);
  expect(isOnAir({ air_time_start: 1000 }, 1_500_000)).toBe(false);
});

test('at the exact moment of its end, a programme is neither live nor past nor in the future', () => {
  const program = { air_time_start: agoSeconds(1), air_time_end: agoSeconds(0) };
  expect([isLive(program), isPast(program), isFuture(program)]).toEqual([false, false, false]);
});

test('catch-up is available for seven days after the end, and counts for future programmes, too', () => {
  const endedDaysAgo = (days: number, catchup = true) => isCatchup({ catchup, air_time_end: agoSeconds(days) });
  expect([endedDaysAgo(6), endedDaysAgo(8), endedDaysAgo(-1), endedDaysAgo(6, false)]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});
