import { convertHMS } from './convertHMS';
import { secondsToTime } from './secondsToTime';
import { TimeUnit } from './TimeUnit';
import { ticker$ } from './ticker';

test('amounts are converted between units, with fractions', () => {
  expect(TimeUnit.SECONDS.toMillis(1)).toBe(1000);
  expect(TimeUnit.SECONDS.toMinutes(90)).toBe(1.5);
  expect(TimeUnit.MINUTES.toHours(30)).toBe(0.5);
  expect(TimeUnit.DAYS.toMinutes(1)).toBe(1440);
});

test('the ticker first ticks right after subscribing, and can be stopped during a tick', () => {
  jest.useFakeTimers();
  const ticks: number[] = [];
  const subscription = ticker$(5000).subscribe((count) => {
    ticks.push(count);
    if (count === 2) subscription.unsubscribe();
  });
  expect(ticks).toEqual([]);
  jest.advanceTimersByTime(0);
  expect(ticks).toEqual([0]);
  jest.advanceTimersByTime(60_000);
  expect(ticks).toEqual([0, 1, 2]);
  jest.useRealTimers();
});

test.each([
  [0, '0:00'],
  [59.9, '0:59'],
  [600, '10:00'],
  [3725, '1:02:05'],
  [90_000, '25:00:00'],
  [-65, '-1:05'],
  [-0.5, '-0:00'],
])('%s seconds read %s', (seconds, text) => {
  expect(secondsToTime(seconds)).toBe(text);
});

test.each([
  [5400, '1h 30min', '1:30:00'],
  [3725, '1h 2min05sec', '1:02:05'],
  [45, '45sec', '00:45'],
  [36_000, '10h ', '10:00:00'],
  ['90', '1min30sec', '01:30'],
  ['long', '', '00:00'],
  [Number.NaN, '', ''],
  [0, '', ''],
])('%s seconds are %j or %j', (value, words, clock) => {
  expect([convertHMS(value), convertHMS(value, true)]).toEqual([words, clock]);
});
