import { createSkipping } from 'src/components/player/seek/createSkipping';
import { skipIntervals } from 'src/components/player/seek/skipIntervals';
import type { SkipInputs } from 'src/components/player/seek/skipRules';
import { createEmitter } from 'src/platform/createEmitter';
import { selectPlayerConfigSetting } from 'src/store/config/selectors';
import { hidePlayer } from 'src/store/player/actions';
import { adOperations } from './adOperations';
import { audienceReports } from './audienceReports';
import { blockingOperations } from './blocking';
import { getReceiverOffset } from './casting';
import { checkedPictureOperations } from './checkedPicture';
import { closingOperations } from './closing';
import { type DerivedState, deriveState } from './derivedState';
import { liveJumpOperations } from './liveJumps';
import { liveProgramOperations } from './liveProgram';
import { liveWindowOperations } from './liveWindowOperations';
import { menuOperations } from './menus';
import { pausingOperations } from './pausing';
import { pictureInPictureOperations } from './pictureInPicture';
import { playbackReports } from './playbackReports';
import type { Player, PlayerOperations, PlayerPorts } from './player';
import { playerReactions } from './playerReactions';
import { initialPlayerState, type PlayerState } from './playerState';
import { createReactions } from './reactions';
import { slidingOperations } from './slidingOperations';
import { streamSourceOperations } from './streamSource';
import { videoEventOperations } from './videoEvents';

/**
 * The logic of the full-screen player, without its screen: one state object, operations that change it, and reactions
 * to each change. It uses the rest of the app only through its ports.
 */
export function createPlayerSession(ports: PlayerPorts) {
  const changes = createEmitter<void>();
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let state: PlayerState = initialPlayerState;
  let isOpen = false;
  let openOperations = 0;
  let notifiedState = state;
  let derived: { of: readonly unknown[]; value: DerivedState } | undefined;

  /**
   * Runs an operation, which may call other operations. The reactions run only when the outermost one has ended, so
   * they never see a half-changed state.
   */
  function batch<Result>(operation: () => Result): Result {
    openOperations += 1;
    try {
      const result = operation();
      if (openOperations === 1 && isOpen) reactions.settle();
      return result;
    } finally {
      openOperations -= 1;
      if (openOperations === 0 && notifiedState !== state) {
        notifiedState = state;
        changes.emit();
      }
    }
  }

  function set(patch: Partial<PlayerState>) {
    const isNew = (Object.keys(patch) as (keyof PlayerState)[]).some((key) => !Object.is(state[key], patch[key]));
    if (!isNew) return;
    batch(() => {
      state = { ...state, ...patch };
    });
  }

  function getDerivedState(): DerivedState {
    const now = Date.now();
    const store = ports.store.getState();
    const of = [state, store, Math.floor(now / 1000)];
    if (!derived?.of.every((value, index) => value === of[index]))
      derived = { of, value: deriveState(state, store, now) };
    return derived!.value;
  }

  function skipInputs(): SkipInputs {
    const { skip_back_interval, skip_forward_interval } = skipIntervals(
      selectPlayerConfigSetting(ports.store.getState()),
    );
    return {
      ...state,
      isLive: getDerivedState().isLive,
      skipBackInterval: skip_back_interval,
      skipForwardInterval: skip_forward_interval,
    };
  }

  const skipping = createSkipping({
    read: skipInputs,
    showPosition: (playerCurrentTime) => set({ playerCurrentTime }),
    setShouldMoveThumb: (shouldMoveThumb) => set({ shouldMoveThumb }),
    setPausedSince: (playerPausedTimeStamp) => set({ playerPausedTimeStamp }),
    seekVideo: (position, tolerance) => ports.video.seek(position, tolerance),
    seekReceiver() {
      const { castClient } = state;
      if (!getDerivedState().isCasting || !castClient) return undefined;
      return (position, resumeState) => {
        const onReceiver = Math.max(0, position + getReceiverOffset(player));
        castClient.seek({ position: onReceiver, resumeState }).catch(() => {});
      };
    },
    onChange: (seek) => set({ seek }),
  });

  const core = {
    ports,
    skipping,
    set,
    get state() {
      return state;
    },
    get derived() {
      return getDerivedState();
    },
    later(delayMs: number, action: () => void) {
      const timer = setTimeout(() => {
        timers.delete(timer);
        batch(action);
      }, delayMs);
      timers.add(timer);
      return () => {
        clearTimeout(timer);
        timers.delete(timer);
      };
    },
  };
  // `core` is typed as `Player` before it contains all operations. Each part already needs this object here, because
  // the operations call each other through it.
  const player = core as Player;
  const audience = audienceReports(player);
  const operations: PlayerOperations = {
    ...liveProgramOperations(player),
    ...blockingOperations(player),
    ...checkedPictureOperations(player),
    ...streamSourceOperations(player),
    ...videoEventOperations(player),
    ...adOperations(player),
    ...liveWindowOperations(player),
    ...liveJumpOperations(player),
    ...slidingOperations(player),
    ...pausingOperations(player),
    ...pictureInPictureOperations(player),
    ...menuOperations(player),
    ...closingOperations(player),
    ...audience.operations,
    ...playbackReports(player, audience.onTrackedEvent),
  };
  for (const [name, operation] of Object.entries(operations)) {
    const whole = (...details: never[]) => batch(() => (operation as (...details: never[]) => unknown)(...details));
    Object.assign(player, { [name]: whole });
  }
  const reactions = createReactions(playerReactions(player), ports.reportInternalError);

  return {
    player,
    getState: () => state,
    subscribe: changes.subscribe,
    /** Starts the session. The returned function ends it. */
    open() {
      isOpen = true;
      const unsubscribeFromStore = ports.store.subscribe(() => batch(() => {}));
      batch(() => {});
      return () => {
        isOpen = false;
        unsubscribeFromStore();
        // The screen can be removed without a call of `closePlayer`, for example when a link opens another page.
        if (!state.isClosing) {
          player.endCurrentItem();
          ports.kit.closeConcurrencySession();
          ports.store.dispatch(hidePlayer());
          ports.leaveFullScreen();
        }
        reactions.end();
        skipping.release();
        for (const timer of timers) clearTimeout(timer);
        timers.clear();
      };
    },
    skipInputs,
  };
}

export type PlayerSession = ReturnType<typeof createPlayerSession>;
