import { shallowEqual } from 'react-redux';
import { createMachine } from 'src/services/machine/createMachine';
import type { ClientStore } from 'src/store/core/store';
import { readBootstrapFacts } from './bootstrapFacts';
import { bootstrap, startOfBootstrap } from './bootstrapMachine';
import type { BootstrapCommand, BootstrapEvent, BootstrapOptions, BootstrapState } from './types';

interface Surroundings {
  store: ClientStore;
  options: BootstrapOptions;
  perform: (command: BootstrapCommand, send: (event: BootstrapEvent) => void) => void;
}

/**
 * Connects the state machine of the start-up (`bootstrapMachine.ts`) with the store: changes of the store become events
 * for the machine, and `perform` carries out the machine's commands.
 */
export function createBootstrap({ store, options, perform }: Surroundings) {
  const readFacts = () => readBootstrapFacts(store.getState(), Date.now());
  let sentFacts = readFacts();
  const machine = createMachine<BootstrapState, BootstrapEvent, BootstrapCommand>({
    initial: startOfBootstrap(options, sentFacts),
    transition: bootstrap,
    perform,
  });

  function sendFacts() {
    const facts = readFacts();
    if (shallowEqual(facts, sentFacts)) return;
    sentFacts = facts;
    machine.send({ type: 'factsChanged', facts });
  }

  return {
    send: machine.send,
    getState: machine.getState,
    subscribe: machine.subscribe,
    /**
     * Returns a function that stops the start-up. Call it when the screen unmounts, so that no other screen opens
     * later.
     */
    start(isOnline: boolean | null) {
      sentFacts = readFacts();
      machine.start({ ...machine.getState(), facts: sentFacts });
      const stopListening = store.subscribe(sendFacts);
      machine.send({ type: 'connectionChanged', isOnline });
      return () => {
        stopListening();
        machine.stop();
      };
    },
  };
}
