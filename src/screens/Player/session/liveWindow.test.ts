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

const HELD = 300;
test.each([
  ['within the window is sought', 240, false, { kind: 'seek' }],
  ['about to leave the window would be lost on the way there', 295, false, { kind: 'load', from: -295 }],
  ['just outside needs a stream of its own', 360, false, { kind: 'load', from: -360 }],
  ['two windows back does, too', 599, false, { kind: 'load', from: -599 }],
  ['that the channel no longer has is replaced by its earliest', 5 * HOUR, false, { kind: 'load', from: -4 * HOUR }],
  ['is where a stream begins that was started over', 240, true, { kind: 'restart', from: -240 }],
])('a beginning %s', (_what, onAirFor, isStartOver, plan) => {
  const inputs = { now: 0, programStart: -onAirFor, windowLength: HELD, startOverWindowLength: 4 * HOUR };
  expect(startOverPlan({ ...inputs, isStartOver })).toEqual(plan);
});
