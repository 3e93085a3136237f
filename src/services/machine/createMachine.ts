import { createEmitter } from 'src/platform/createEmitter';

export interface Transition<State, Command> {
  state: State;
  commands: readonly Command[];
}

interface Behavior<State, Event, Command> {
  initial: State;
  transition: (state: State, event: Event) => Transition<State, Command>;
  perform: (command: Command, send: (event: Event) => void) => void;
}

/**
 * Runs a state machine: events change its state, and its commands are performed. Between `stop` and the next `start`,
 * events are ignored, so that a late one has no effect after its screen has closed.
 */
export function createMachine<State, Event, Command>({
  initial,
  transition,
  perform,
}: Behavior<State, Event, Command>) {
  const changes = createEmitter<void>();
  const waiting: Event[] = [];
  let state = initial;
  let isRunning = false;
  let isTakingIn = false;

  /** A command may send another event while it runs. That event waits until all earlier commands are done. */
  function send(event: Event) {
    if (!isRunning) return;
    waiting.push(event);
    if (isTakingIn) return;
    isTakingIn = true;
    const before = state;
    try {
      for (let next = waiting.shift(); next !== undefined && isRunning; next = waiting.shift()) {
        const { state: following, commands } = transition(state, next);
        state = following;
        for (const command of commands) perform(command, send);
      }
    } finally {
      isTakingIn = false;
    }
    if (state !== before) changes.emit();
  }

  return {
    send,
    getState: () => state,
    subscribe: changes.subscribe,
    /** Starts with the current state, or with the given one. */
    start(from: State = state) {
      state = from;
      isRunning = true;
    },
    stop() {
      isRunning = false;
      waiting.length = 0;
    },
  };
}
