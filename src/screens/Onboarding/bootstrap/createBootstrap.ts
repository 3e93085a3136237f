import { shallowEqual } from 'react-redux';
import type { ClientStore } from 'src/store/core/store';
import { readBootstrapFacts } from './bootstrapFacts';
import { bootstrap, startOfBootstrap } from './bootstrapMachine';
import type { BootstrapCommand, BootstrapEvent, BootstrapOptions, BootstrapState } from './types';

interface Surroundings {
  store: ClientStore;
  options: BootstrapOptions;
  perform: (command: BootstrapCommand, send: (event: BootstrapEvent) => void) => void;
}

/** Connects the machine with the store: store changes become events, and its commands are performed. */
export function createBootstrap({ store, options, perform }: Surroundings) {
  const readFacts = () => readBootstrapFacts(store.getState(), Date.now());
  const listeners = new Set<() => void>();
  const waiting: BootstrapEvent[] = [];
  let state = startOfBootstrap(options, readFacts());
  let isRunning = false;
  let isTakingIn = false;

  /** A command may change the store, and so bring the next event, before it returns: events queue up. */
  function send(event: BootstrapEvent) {
    if (!isRunning) return;
    waiting.push(event);
    if (isTakingIn) return;
    isTakingIn = true;
    try {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        const transition = bootstrap(state, next);
        state = transition.state;
        for (const command of transition.commands) perform(command, send);
      }
    } finally {
      isTakingIn = false;
    }
    for (const listener of listeners) listener();
  }

  let sentFacts = state.facts;
  function sendFacts() {
    const facts = readFacts();
    if (shallowEqual(facts, sentFacts)) return;
    sentFacts = facts;
    send({ type: 'factsChanged', facts });
  }

  return {
    send,
    getState: (): BootstrapState => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** The result stops it: a screen that is gone must not lead the user anywhere. */
    start(isOnline: boolean | null) {
      isRunning = true;
      sentFacts = readFacts();
      state = { ...state, facts: sentFacts };
      const stopListening = store.subscribe(sendFacts);
      send({ type: 'connectionChanged', isOnline });
      return () => {
        stopListening();
        isRunning = false;
      };
    },
  };
}
