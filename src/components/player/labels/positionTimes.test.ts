import { secondsToTime } from 'src/services/time/secondsToTime';
import { elapsedTime, type PositionInputs, remainingTime } from './positionTimes';

const NOW = 1_700_000_000;
const film: PositionInputs = {
  os: 'android',
  position: 754,
  min: 0,
  max: 3600,
  programStart: 0,
  programEnd: 0,
  videoDuration: 3600,
  isStartOver: false,
  prePadding: 0,
};
/** A programme that began ten minutes ago and lasts half an hour. The viewer can go back by up to five minutes. */
const live: PositionInputs = {
  ...film,
  position: 300,
  max: 300,
  timeShiftDuration: 300,
  programStart: NOW - 600,
  programEnd: NOW + 1200,
  videoDuration: 1800,
};
const unknown = { ...live, position: 290, programStart: 0, programEnd: 0, videoDuration: 300 };
const startOver = { ...live, isStartOver: true, position: 300, timeShiftDuration: 3600, prePadding: 120 };

test.each<[string, PositionInputs, string, string]>([
  ['the times of a film follow the slider', film, '12:34', '47:26'],
  ['live on iOS counts from the programme’s start', { ...live, os: 'ios', position: 290 }, '9:50', '20:10'],
  ['live on Android counts back from the live edge', live, '10:00', '20:00'],
  ['a pause on Android falls behind the live edge', { ...live, pausedSince: NOW - 30 }, '9:30', '20:30'],
  [
    'live on iOS counts from the slider’s beginning if no programme is known',
    { ...unknown, os: 'ios' },
    '4:50',
    '0:10',
  ],
  ['live on Android does, too', unknown, '4:50', '0:10'],
  ['a start-over stream does not count the padding before the programme', startOver, '3:00', '27:00'],
  ['a start-over stream without padding counts everything', { ...startOver, prePadding: 0 }, '5:00', '25:00'],
  [
    'a film that runs longer than its duration has a negative remaining time',
    { ...film, position: 3605 },
    '1:00:05',
    '-0:05',
  ],
  [
    'a stream that fails before its length is known has no remaining time',
    { ...film, videoDuration: 0 },
    '12:34',
    '0:00',
  ],
])('%s', (_fact, inputs, elapsed, remaining) => {
  expect(secondsToTime(elapsedTime(inputs, NOW))).toBe(elapsed);
  expect(secondsToTime(remainingTime(inputs, NOW))).toBe(remaining);
});
