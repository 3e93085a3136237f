import { hasNoCatchup, hasStartOver, runningProgramme } from './runningProgramme';

const WEEK_MINUTES = 7 * 1440;

test.each([
  ['can be started over', hasStartOver, 12],
  ['has no catch-up', hasNoCatchup, undefined],
])('at any minute, there is a programme to watch on a channel that %s', (_, isWanted, minutesOnAir) => {
  const mondayMs = Date.UTC(2026, 0, 5);
  for (let minute = 0; minute < WEEK_MINUTES; minute++) {
    expect(() => runningProgramme(isWanted, minutesOnAir, mondayMs + minute * 60_000)).not.toThrow();
  }
});
