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

test('the slider spans the whole programme, with padding for the parts that have left the window or are still to come', () => {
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

test('on iOS, positions count from the start of the window at the time of loading', () => {
  const { now } = aWindow(0, 0);
  expect(liveWindow(aWindow(0.5, 0.5, { isIos: true, loadedAt: now - 60 }))).toMatchObject({
    minSliderValue: 1860,
    maxSliderValue: 3660,
  });
});

test.each([
  ['is lost once the window has moved past it', { position: 100, pausedAt: 1_000_000 - 101 }, true],
  ['is kept while it is within the window', { position: 100, pausedAt: 1_000_000 - 99 }, false],
  ["can't be lost while the video plays", { position: 0 }, false],
  ['is lost on iOS, too', { isIos: true, position: 100, loadedAt: 1_000_000 - 101 }, true],
  [
    'is kept on iOS if a new programme has just begun',
    { isIos: true, position: HOUR - 1, programStart: 1_000_000 },
    false,
  ],
])('a paused position %s', (_what, more, isLost) => {
  expect(liveWindow(aWindow(0.5, 0.5, more)).hasLostPausedPosition).toBe(isLost);
});

const WINDOW_LENGTH = 300;
test.each([
  ['seeks to a beginning that is within the window', 240, false, { kind: 'seek' }],
  ['loads a new stream if the beginning is about to leave the window', 295, false, { kind: 'load', from: -295 }],
  ['loads a new stream if the beginning has just left the window', 360, false, { kind: 'load', from: -360 }],
  ['loads a new stream if the beginning is two windows back', 599, false, { kind: 'load', from: -599 }],
  [
    'begins as early as the channel allows if the beginning is no longer available',
    5 * HOUR,
    false,
    { kind: 'load', from: -4 * HOUR },
  ],
  ['restarts a start-over stream that already plays', 240, true, { kind: 'restart', from: -240 }],
])('starting over %s', (_what, onAirFor, isStartOver, plan) => {
  const inputs = { now: 0, programStart: -onAirFor, windowLength: WINDOW_LENGTH, startOverWindowLength: 4 * HOUR };
  expect(startOverPlan({ ...inputs, isStartOver })).toEqual(plan);
});
