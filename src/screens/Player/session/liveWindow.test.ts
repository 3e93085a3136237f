import { type LiveWindowInputs, liveWindow, startOverPlan } from './liveWindow';

const HOUR = 3600;
const aWindow = (hoursOnAir: number, hoursLeft: number, more: Partial<LiveWindowInputs> = {}): LiveWindowInputs => {
  const now = 1_000_000;
  return {
    now,
    programStart: now - hoursOnAir * HOUR,
    programEnd: now + hoursLeft * HOUR,
    windowLength: HOUR,
    loadedAt: now,
    position: HOUR,
    liveEdgeAtLoad: HOUR,
    isStartOver: false,
    isIos: false,
    ...more,
  };
};

test('the slider spans the programme: its start within the window, its end not on air yet', () => {
  expect(liveWindow(aWindow(0.5, 0.5))).toMatchObject({
    minSliderValue: 1800,
    leftPaddingShare: 0,
    rightPaddingShare: 0.5,
  });
  const long = liveWindow(aWindow(2, 1));
  expect(long.minSliderValue).toBe(0);
  expect(long.leftPaddingShare).toBeCloseTo(1 / 3);
  expect(long.rightPaddingShare).toBeCloseTo(1 / 3);
});

test('after its end, a programme moves out of the window', () => {
  expect(liveWindow(aWindow(1, -0.25))).toMatchObject({
    minSliderValue: 0,
    maxSliderValue: 2700,
    rightPaddingShare: 0,
  });
});

test('positions on iOS count from the load', () => {
  const { now } = aWindow(0, 0);
  expect(liveWindow(aWindow(0.5, 0.5, { isIos: true, loadedAt: now - 60 }))).toMatchObject({
    minSliderValue: 1860,
    maxSliderValue: 3660,
  });
});

test.each([
  ['a pause that the window has left behind', { position: 100, pausedAt: 1_000_000 - 101 }, true],
  ['a pause within the window', { position: 100, pausedAt: 1_000_000 - 99 }, false],
  ['a position that still plays', { position: 0 }, false],
])('%s: lost is %s', (_what, more, isLost) => {
  expect(liveWindow(aWindow(0.5, 0.5, more)).hasLostPausedPosition).toBe(isLost);
});

test.each([
  ['which began within the window seeks in it', 0.5, false, { kind: 'seek' }],
  ['which began long before needs a stream from its start', 3, false, { kind: 'load', from: 1_000_000 - 3 * HOUR }],
  [
    'which the channel no longer has whole starts as early as it can',
    5,
    false,
    { kind: 'load', from: 1_000_000 - 4 * HOUR },
  ],
  ['which is started over already starts again', 3, true, { kind: 'restart', from: 1_000_000 - 3 * HOUR }],
])('a programme %s', (_what, hoursOnAir, isStartOver, plan) => {
  const { now, programStart, windowLength } = aWindow(hoursOnAir, 1);
  expect(startOverPlan({ now, programStart, windowLength, startOverWindowLength: 4 * HOUR, isStartOver })).toEqual(
    plan,
  );
});
