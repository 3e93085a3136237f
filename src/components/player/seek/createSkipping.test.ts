import { overrideOs } from 'src/platform/os';
import { createSkipping } from './createSkipping';
import { type SkipInputs, skipButtons } from './skipRules';

function aPlayer(changes: Partial<SkipInputs> = {}) {
  const inputs: SkipInputs = {
    playerCurrentTime: 100,
    videoDuration: 600,
    isLive: false,
    pausedByUser: false,
    skipBackInterval: 10,
    skipForwardInterval: 10,
    ...changes,
  };
  const sought: number[] = [];
  const skipping = createSkipping({
    read: () => inputs,
    showPosition: (seconds) => {
      inputs.playerCurrentTime = seconds;
    },
    seekVideo: (position) => sought.push(position),
    onChange: () => {},
  });
  return { inputs, sought, skipping, buttons: () => skipButtons(skipping.getState(), inputs) };
}

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  overrideOs(undefined);
});

test('each press changes the displayed position at once, but the video seeks only once, after the last press', () => {
  const { inputs, sought, skipping, buttons } = aPlayer();
  const shown = [1, 2, 3].map(() => {
    jest.advanceTimersByTime(900);
    skipping.handleSkip(10);
    return [inputs.playerCurrentTime, buttons().skip_forward_time];
  });
  expect(shown).toEqual([
    [110, 10],
    [120, 20],
    [130, 30],
  ]);
  jest.advanceTimersByTime(979);
  expect(sought).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(sought).toEqual([130]);
  expect(buttons().skip_forward_time).toBe(10);
});

test.each([
  ['the start', { playerCurrentTime: 5 }, -10, 0],
  ['the end', { playerCurrentTime: 595 }, 10, 600],
  ['the window of a live stream', { isLive: true, minSliderValue: 95, maxSliderValue: 105 }, -10, 95],
  ['a window that the picture has already left', { isLive: true, minSliderValue: 400, maxSliderValue: 500 }, -10, 100],
  ['the live edge', { isLive: true, minSliderValue: 95, maxSliderValue: 105 }, 10, 105],
])('no skip passes %s', (_place, changes, delta, target) => {
  const { inputs, sought, skipping } = aPlayer(changes);
  skipping.handleSkip(delta);
  jest.advanceTimersByTime(980);
  expect([inputs.playerCurrentTime, ...sought]).toEqual([target, target]);
});

test('a skip is also carried out while Android runs no timers', () => {
  const { sought, skipping } = aPlayer();
  skipping.handleSkip(10);
  jest.setSystemTime(Date.now() + 1000);
  skipping.handleProgress(101);
  skipping.handleProgress(111);
  expect([sought, skipping.getState().isSeeking]).toEqual([[110], false]);
  jest.advanceTimersByTime(5000);
  expect(sought).toEqual([110]);
});

test('a press during an earlier seek is not lost', () => {
  const { inputs, sought, skipping } = aPlayer();
  skipping.handleSeekStart(200);
  skipping.handleSkip(10);
  skipping.handleSeekComplete({ currentTime: 200 });
  expect(inputs.playerCurrentTime).toBe(210);
  jest.advanceTimersByTime(980);
  expect(sought).toEqual([200, 210]);
});

test('seeking ends with the last of several seeks, even if the video reports only that one', () => {
  overrideOs('ios');
  const { skipping } = aPlayer();
  const isSeeking = () => skipping.getState().isSeeking;
  skipping.handleSeekStart(200);
  skipping.handleSeekStart(300);
  skipping.handleSeekComplete({ currentTime: 200 });
  expect(isSeeking()).toBe(true);
  skipping.handleSeekComplete({ currentTime: 300 });
  expect(isSeeking()).toBe(false);

  skipping.handleSeekStart(200);
  skipping.handleSeekStart(400);
  skipping.handleSeekComplete({ currentTime: 400 });
  expect(isSeeking()).toBe(false);
});

test('a seek that needs no buffering ends with the next progress event', () => {
  const { skipping } = aPlayer();
  skipping.handleSeekStart(200);
  skipping.handleProgress(101);
  expect(skipping.getState().isSeeking).toBe(true);
  skipping.handleSeekComplete({ currentTime: 200 });
  skipping.handleProgress(201);
  expect(skipping.getState().isSeeking).toBe(false);
});

test('a new stream never gets the skips of the last one', () => {
  const { sought, skipping } = aPlayer();
  skipping.handleSkip(10);
  skipping.reset();
  jest.advanceTimersByTime(5000);
  expect(sought).toEqual([]);
  expect(skipping.getState()).toMatchObject({ isSeeking: false, seekingTime: 0 });
});

test('a live stream that is paused at the live edge offers to skip forward after some time', () => {
  const { skipping, buttons } = aPlayer({
    isLive: true,
    playerCurrentTime: 600,
    pausedByUser: true,
    playerPausedTimeStamp: Date.now() / 1000,
  });
  skipping.onPauseChange(true);
  jest.advanceTimersByTime(9000);
  expect(buttons().isSkipForwardAvailable).toBe(true);
  jest.advanceTimersByTime(3000);
  expect(buttons().isSkipForwardAvailable).toBe(false);
  skipping.release();
});
