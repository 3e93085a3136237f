/**
 * Decides when the player's controls are visible, and what taps do. The player itself stores in `isShown` whether they
 * are visible. The machine can't change this value itself, so it sends the command `setShown` to the player.
 */
import type { Transition } from 'src/services/machine/createMachine';

/** The state of the player that the machine needs. */
export interface OverlayConditions {
  isShown: boolean;
  isReady: boolean;
  hasEnded: boolean;
  hasError: boolean;
  isCastConnected: boolean;
  /**
   * Whether a screen reader runs. The controls then stay visible, because the user can't tap the picture to get them
   * back.
   */
  hasScreenReader: boolean;
  isAdBreakPlaying: boolean;
  areSeasonsShown: boolean;
  canHide: boolean;
  hideAfterMs: number;
  canStartOver: boolean;
  canSkipBack: boolean;
  canSkipForward: boolean;
}

export type Side = 'left' | 'right';
export type OverlayTimer = 'toggle' | 'hide' | 'appear' | Side;

/**
 * What happens when the timer `hide` ends. `none`: the timer isn't running. `idle`: nothing, because the controls were
 * not allowed to hide when the timer started. `quiet`: the controls disappear without fading, because the user hasn't
 * used them since they appeared. `fade`: the user has used the controls, and they fade out.
 */
type Countdown = 'none' | 'idle' | 'quiet' | 'fade';

interface OverlayState extends OverlayConditions {
  /** Whether the player is closing. Nothing is shown over the picture then. */
  isClosing: boolean;
  /**
   * Whether the controls stay until the user hides them. With a switch, by voice or with the cursor of a screen reader,
   * moving to a control takes longer than the controls are usually visible.
   */
  isPinned: boolean;
  /** The time of the last tap, or 0 if the next tap must not count as the second one of a double tap. */
  lastTapMs: number;
  /**
   * What the last tap does: true if it shows the controls, and false if it hides them. The controls only change a
   * moment after the tap, and only if no second tap follows.
   */
  isShownAfterTap: boolean;
  countdown: Countdown;
  wasShownAtAdStart: boolean;
  /** The side on which a double tap has just skipped. */
  isLit: Record<Side, boolean>;
}

export type OverlayEvent =
  | { type: 'changed'; conditions: OverlayConditions }
  | { type: 'tap'; side: Side; atMs: number }
  | { type: 'timer'; timer: OverlayTimer }
  | { type: 'requested'; isVisible: boolean }
  | { type: 'pinToggled' }
  | { type: 'controlUsed' }
  /** A finger rests on a control. On Android, this can arrive after `dragStarted`. */
  | { type: 'controlTouched' }
  | { type: 'dragStarted' }
  | { type: 'closed' };

export type OverlayCommand =
  | { type: 'setShown'; isShown: boolean }
  | { type: 'fade'; isShown: boolean }
  | { type: 'startTimer'; timer: OverlayTimer; afterMs: number }
  | { type: 'stopTimer'; timer: OverlayTimer }
  | { type: 'hideThumbnail' }
  | { type: 'skip'; side: Side };

export const FADE_MS = 300;
const DOUBLE_TAP_MS = 1000;
const SECOND_TAP_WAIT_MS = 100;
const FLASH_MS = 1000;

export const initialOverlayState: OverlayState = {
  isShown: false,
  isReady: false,
  hasEnded: false,
  hasError: false,
  isCastConnected: false,
  hasScreenReader: false,
  isAdBreakPlaying: false,
  areSeasonsShown: false,
  canHide: false,
  hideAfterMs: 3000,
  canStartOver: false,
  canSkipBack: false,
  canSkipForward: false,
  isClosing: false,
  isPinned: false,
  lastTapMs: 0,
  isShownAfterTap: false,
  countdown: 'none',
  wasShownAtAdStart: false,
  isLit: { left: false, right: false },
};

type Step = Transition<OverlayState, OverlayCommand>;

const unchanged = (state: OverlayState): Step => ({ state, commands: [] });
const andThen = (first: Step, next: (state: OverlayState) => Step): Step => {
  const second = next(first.state);
  return { state: second.state, commands: [...first.commands, ...second.commands] };
};

const areControlsPinned = ({ isCastConnected, hasScreenReader, isPinned }: OverlayState) =>
  isCastConnected || hasScreenReader || isPinned;

const stopCountdown = (state: OverlayState): Step => ({
  state: { ...state, countdown: 'none' },
  commands: [{ type: 'stopTimer', timer: 'hide' }],
});
const startCountdown = (state: OverlayState, countdown: Countdown, afterMs: number): Step => ({
  state: { ...state, countdown },
  commands: [{ type: 'startTimer', timer: 'hide', afterMs }],
});

/**
 * Shows the controls, and starts the countdown to hide them. Whether they may hide is decided now, and not at the end
 * of the countdown.
 */
function show(state: OverlayState): Step {
  const shown: Step = { state, commands: [{ type: 'fade', isShown: true }] };
  if (areControlsPinned(state)) return shown;
  const mayHide = state.canHide && !state.isAdBreakPlaying;
  return andThen(shown, (next) => startCountdown(next, mayHide ? 'quiet' : 'idle', FADE_MS + state.hideAfterMs));
}

function handleOverlayVisibility(state: OverlayState, isVisible: boolean): Step {
  const isShown = state.areSeasonsShown || areControlsPinned(state) || isVisible;
  const updated: Step = { state: { ...state, isShown }, commands: [{ type: 'setShown', isShown }] };
  if (state.areSeasonsShown) return updated;
  return andThen(andThen(updated, stopCountdown), (next) =>
    isShown ? show(next) : { state: next, commands: [{ type: 'fade', isShown: false }] },
  );
}

const clearLastTap = ({ state, commands }: Step): Step => ({ state: { ...state, lastTapMs: 0 }, commands });

function handleTap(state: OverlayState, side: Side, atMs: number): Step {
  if (state.isAdBreakPlaying || atMs - state.lastTapMs >= DOUBLE_TAP_MS) {
    return {
      state: { ...state, lastTapMs: atMs, isShownAfterTap: !state.isShown || areControlsPinned(state) },
      commands: [{ type: 'startTimer', timer: 'toggle', afterMs: SECOND_TAP_WAIT_MS }],
    };
  }
  if (!state.isShown) return unchanged(state);

  const shown = andThen({ state, commands: [{ type: 'stopTimer', timer: 'toggle' }] }, (next) =>
    handleOverlayVisibility(next, true),
  );
  // The slider's range still belongs to the previous stream until the new one has loaded.
  if (!state.isReady) return shown;
  // A double tap on the left half only skips back if the player also offers to start over. Without this offer, there is
  // nothing to skip back to: the video has just begun, or it is a live stream without an earlier part.
  if (!(side === 'left' ? state.canStartOver && state.canSkipBack : state.canSkipForward)) return shown;
  return andThen(shown, (next) => ({
    state: { ...next, lastTapMs: atMs, isLit: { ...next.isLit, [side]: true } },
    commands: [
      { type: 'skip', side },
      { type: 'startTimer', timer: side, afterMs: FLASH_MS },
    ],
  }));
}

function handleTimer(state: OverlayState, timer: OverlayTimer): Step {
  switch (timer) {
    case 'toggle':
      return handleOverlayVisibility(state, state.isShownAfterTap);
    case 'appear':
      return handleOverlayVisibility(state, true);
    case 'hide': {
      const ended = { ...state, countdown: 'none' } as const;
      if (state.countdown === 'fade') return clearLastTap(handleOverlayVisibility(ended, false));
      if (state.countdown !== 'quiet' || areControlsPinned(state)) return unchanged(ended);
      return clearLastTap({
        state: { ...ended, isShown: false },
        commands: [{ type: 'hideThumbnail' }, { type: 'setShown', isShown: false }],
      });
    }
    default:
      return unchanged({ ...state, isLit: { ...state.isLit, [timer]: false } });
  }
}

/** Each function reacts to one kind of change. If several values change together, the functions run in this order. */
const reactions: ((state: OverlayState, last: OverlayState) => Step | undefined)[] = [
  (state, last) => (state.hasEnded === last.hasEnded ? undefined : unchanged({ ...state, isClosing: state.hasEnded })),
  (state, last) => {
    if (state.isReady === last.isReady && state.hasError === last.hasError) return undefined;
    return andThen(stopCountdown(state), (next) =>
      next.isReady || next.hasError
        ? { state: next, commands: [{ type: 'startTimer', timer: 'appear', afterMs: FADE_MS }] }
        : unchanged(next),
    );
  },
  (state, last) => {
    if (state.canHide === last.canHide) return undefined;
    if (!state.canHide && state.countdown !== 'none') return stopCountdown(state);
    return clearLastTap(handleOverlayVisibility(state, false));
  },
  (state, last) => {
    if (state.areSeasonsShown === last.areSeasonsShown) return undefined;
    if (!state.areSeasonsShown) return andThen(stopCountdown(state), show);
    return andThen(stopCountdown(state), (next) => handleOverlayVisibility(next, true));
  },
  (state, last) => {
    if (state.isAdBreakPlaying === last.isAdBreakPlaying) return undefined;
    if (state.isAdBreakPlaying) return unchanged({ ...state, wasShownAtAdStart: state.isShown });
    return state.wasShownAtAdStart ? handleOverlayVisibility(state, true) : undefined;
  },
  (state, last) => (state.hasScreenReader === last.hasScreenReader ? undefined : handleOverlayVisibility(state, true)),
];

export function overlayTransition(state: OverlayState, event: OverlayEvent): Step {
  switch (event.type) {
    case 'changed':
      return reactions.reduce<Step>(
        (step, react) => andThen(step, (next) => react(next, state) ?? unchanged(next)),
        unchanged({ ...state, ...event.conditions }),
      );
    case 'tap':
      return state.areSeasonsShown
        ? unchanged(state)
        : handleTap({ ...state, isPinned: false }, event.side, event.atMs);
    case 'timer':
      return handleTimer(state, event.timer);
    case 'requested':
      return handleOverlayVisibility(state, event.isVisible);
    case 'pinToggled':
      return handleOverlayVisibility({ ...state, isPinned: !state.isPinned }, !state.isPinned);
    case 'controlUsed':
      return areControlsPinned(state) || state.areSeasonsShown
        ? unchanged(state)
        : startCountdown(state, 'fade', state.hideAfterMs);
    case 'controlTouched':
      return state.countdown === 'none' ? unchanged(state) : startCountdown(state, state.countdown, state.hideAfterMs);
    case 'dragStarted':
      return stopCountdown(state);
    case 'closed':
      return unchanged({ ...state, isClosing: true });
  }
}
