import { createMachine } from 'src/services/machine/createMachine';
import {
  initialOverlayState,
  type OverlayCommand,
  type OverlayConditions,
  type OverlayTimer,
  overlayTransition,
} from './overlayMachine';

const playing: OverlayConditions = {
  isShown: false,
  isReady: true,
  hasEnded: false,
  hasError: false,
  isCastConnected: false,
  hasScreenReader: false,
  isAdBreakPlaying: false,
  areSeasonsShown: false,
  canHide: true,
  hideAfterMs: 3000,
  canStartOver: true,
  canSkipBack: true,
  canSkipForward: true,
};

beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }));
afterEach(() => jest.useRealTimers());

/**
 * Runs the machine with fake timers and a player that executes all commands. At the beginning, the controls are hidden
 * and no timer runs.
 */
function anOverlay(changes: Partial<OverlayConditions> = {}) {
  const timers = new Map<OverlayTimer, ReturnType<typeof setTimeout>>();
  const skips: string[] = [];
  const commands: OverlayCommand['type'][] = [];
  let conditions = { ...playing, ...changes };
  const machine = createMachine({
    initial: initialOverlayState,
    transition: overlayTransition,
    perform(command: OverlayCommand, send) {
      commands.push(command.type);
      if (command.type === 'setShown') conditions = { ...conditions, isShown: command.isShown };
      if (command.type === 'skip') skips.push(command.side);
      if (command.type === 'stopTimer') clearTimeout(timers.get(command.timer));
      if (command.type === 'startTimer') {
        const { timer, afterMs } = command;
        clearTimeout(timers.get(timer));
        timers.set(
          timer,
          setTimeout(() => send({ type: 'timer', timer }), afterMs),
        );
      }
    },
  });
  machine.start();
  machine.send({ type: 'changed', conditions });
  jest.advanceTimersByTime(10_000);
  commands.length = 0;
  return {
    skips,
    commands,
    isShown: () => conditions.isShown,
    isLit: () => machine.getState().isLit,
    send: machine.send,
    tap: (side: 'left' | 'right' = 'right') => machine.send({ type: 'tap', side, atMs: Date.now() }),
    change(next: Partial<OverlayConditions>) {
      conditions = { ...conditions, ...next };
      machine.send({ type: 'changed', conditions });
    },
  };
}

const wait = (durationMs: number) => jest.advanceTimersByTime(durationMs);

test('the controls appear when the stream is ready, and disappear after a while', () => {
  const overlay = anOverlay({ isReady: false });
  expect(overlay.isShown()).toBe(false);
  overlay.change({ isReady: true });
  wait(300);
  expect(overlay.isShown()).toBe(true);
  wait(3299);
  expect(overlay.isShown()).toBe(true);
  wait(1);
  expect(overlay.isShown()).toBe(false);
});

test('a tap shows the controls for a while, and another tap hides them', () => {
  const overlay = anOverlay();
  overlay.tap();
  wait(99);
  expect(overlay.isShown()).toBe(false);
  wait(1);
  expect(overlay.isShown()).toBe(true);
  wait(3300);
  expect(overlay.isShown()).toBe(false);
  expect(overlay.commands).toContain('hideThumbnail');

  overlay.tap();
  wait(1500);
  overlay.tap();
  wait(100);
  expect(overlay.isShown()).toBe(false);
  // The first tap has hidden the controls, so a second tap doesn't skip.
  wait(400);
  overlay.tap();
  wait(100);
  expect([overlay.isShown(), overlay.skips]).toEqual([false, []]);
});

test('each further tap within a second skips, and lights its side for a second', () => {
  const overlay = anOverlay();
  overlay.tap();
  wait(400);
  overlay.tap('right');
  wait(600);
  overlay.tap('right');
  expect([overlay.skips, overlay.isLit()]).toEqual([['right', 'right'], { left: false, right: true }]);
  wait(600);
  overlay.tap('left');
  wait(400);
  expect([overlay.skips, overlay.isLit()]).toEqual([['right', 'right', 'left'], { left: true, right: false }]);
});

test.each([
  ['at the end of the stream', { canSkipForward: false }],
  ['during an ad', { isAdBreakPlaying: true }],
  ['over the list of episodes', { areSeasonsShown: true }],
])('a double tap does not skip %s', (_when, conditions) => {
  const overlay = anOverlay(conditions);
  overlay.tap();
  wait(300);
  overlay.tap();
  wait(300);
  expect(overlay.skips).toEqual([]);
});

test('the controls stay longer after a button was touched or pressed, and during a whole drag', () => {
  const overlay = anOverlay();
  overlay.send({ type: 'requested', isVisible: true });
  wait(3000);
  overlay.send({ type: 'controlTouched' });
  wait(2999);
  expect(overlay.isShown()).toBe(true);
  overlay.send({ type: 'controlUsed' });
  wait(2999);
  expect(overlay.isShown()).toBe(true);
  overlay.send({ type: 'dragStarted' });
  overlay.send({ type: 'controlTouched' });
  wait(60_000);
  expect(overlay.isShown()).toBe(true);
  overlay.send({ type: 'controlUsed' });
  wait(3000);
  expect(overlay.isShown()).toBe(false);
});

test('controls that are visible when an ad break begins stay during the break, and return after it', () => {
  const overlay = anOverlay();
  overlay.send({ type: 'requested', isVisible: true });
  overlay.change({ isAdBreakPlaying: true });
  overlay.tap();
  wait(100);
  expect(overlay.isShown()).toBe(false);
  overlay.tap();
  wait(60_000);
  expect(overlay.isShown()).toBe(true);
  overlay.tap();
  wait(100);
  overlay.change({ isAdBreakPlaying: false });
  expect(overlay.isShown()).toBe(true);
  wait(3300);
  expect(overlay.isShown()).toBe(false);
});

test('while a receiver plays, nothing hides the controls', () => {
  const overlay = anOverlay();
  overlay.send({ type: 'requested', isVisible: true });
  overlay.change({ isCastConnected: true });
  wait(60_000);
  overlay.tap();
  wait(2000);
  overlay.send({ type: 'controlUsed' });
  wait(60_000);
  expect(overlay.isShown()).toBe(true);
});

test('the controls are visible as long as a screen reader runs', () => {
  const overlay = anOverlay();
  overlay.change({ hasScreenReader: true });
  expect(overlay.isShown()).toBe(true);
  overlay.tap();
  wait(2000);
  overlay.send({ type: 'controlUsed' });
  wait(60_000);
  expect(overlay.isShown()).toBe(true);
  overlay.change({ hasScreenReader: false });
  wait(3300);
  expect(overlay.isShown()).toBe(false);
});

test('pinned controls stay until the user unpins them or taps the picture', () => {
  const overlay = anOverlay();
  const unpin = () => overlay.send({ type: 'pinToggled' });
  for (const hide of [unpin, overlay.tap]) {
    overlay.send({ type: 'pinToggled' });
    wait(60_000);
    overlay.send({ type: 'controlUsed' });
    wait(60_000);
    expect(overlay.isShown()).toBe(true);
    hide();
    wait(100);
    expect(overlay.isShown()).toBe(false);
  }
});

test('the controls stay while the track menu is open, and disappear when it closes', () => {
  const overlay = anOverlay();
  overlay.send({ type: 'requested', isVisible: true });
  overlay.change({ canHide: false });
  wait(60_000);
  expect(overlay.isShown()).toBe(true);
  overlay.change({ canHide: true });
  expect(overlay.isShown()).toBe(false);
});

test('the list of episodes stays open, and the controls disappear some time after it has closed', () => {
  const overlay = anOverlay();
  overlay.change({ areSeasonsShown: true });
  wait(60_000);
  expect(overlay.isShown()).toBe(true);
  overlay.change({ areSeasonsShown: false });
  expect(overlay.isShown()).toBe(true);
  wait(3300);
  expect(overlay.isShown()).toBe(false);
});
