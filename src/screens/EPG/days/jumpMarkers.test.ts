import { convertOffsetToTime } from '../model/timeOffsets';
import { jumpMarkers } from './jumpMarkers';
import { openingPosition } from './openingPosition';

const HOUR = 3_600_000;
/**
 * Returns the jump markers for a visible range of hours. `day` counts from today, it is 14:00, and prime time is at
 * 21:00.
 */
function markers(day: number, firstHour: number, lastHour = firstHour + 2) {
  const dayStartMs = new Date(2026, 2, 10 + day).getTime();
  const { left, right } = jumpMarkers({
    nowMs: new Date(2026, 2, 10, 14).getTime(),
    dayStartMs,
    leftMs: dayStartMs + firstHour * HOUR,
    rightMs: dayStartMs + lastHour * HOUR,
    primeTime: 21,
  });
  return [left, right];
}

test.each([
  ['the start of today', markers(0, 0), 'previousDay', 'now'],
  ['the end of today', markers(0, 21.99), 'now', 'nextDay'],
  ['this morning', markers(0, 8), undefined, 'now'],
  ['now', markers(0, 13), undefined, 'primeTime'],
  ['tonight', markers(0, 20), 'now', undefined],
  ['the middle of tomorrow', markers(1, 10), 'now', 'primeTime'],
  ['yesterday evening', markers(-1, 18), undefined, 'now'],
  ['the start of the first day', markers(-7, 0), undefined, 'now'],
  ['the end of the last day', markers(7, 21.99), 'now', undefined],
])('the buttons jump to the right places when the guide shows %s', (_shown, offered, left, right) => {
  expect(offered).toEqual([left, right]);
});

test('the guide opens with the current time in the middle, or at midnight where there is nothing before it', () => {
  const [dayStartMs, nowMs] = [new Date(2026, 2, 10).getTime(), new Date(2026, 2, 10, 14).getTime()];
  const position = openingPosition({ hourWidth: 300, channelWidth: 100 }, 400, nowMs);
  const [leftMs, rightMs] = [position, position + 300].map((offset) => convertOffsetToTime(dayStartMs, offset, 300));
  expect([leftMs, rightMs]).toEqual([nowMs - HOUR / 2, nowMs + HOUR / 2]);
  expect(openingPosition({ hourWidth: 300, channelWidth: 100 }, 400, dayStartMs)).toBe(0);
});
