import { shallowEqual } from 'react-redux';
import { createMachine } from 'src/services/machine/createMachine';
import type { ClientStore } from 'src/store/core/store';
import { readBootstrapInputs } from './bootstrapInputs';
import { bootstrapTransition, initialBootstrapState } from './bootstrapMachine';
import type { BootstrapCommand, BootstrapEvent, BootstrapOptions, BootstrapState } from './types';

interface Dependencies {
  store: ClientStore;
  options: BootstrapOptions;
  perform: (command: BootstrapCommand, send: (event: BootstrapEvent) => void) => void;
}

/**
 * Connects the state machine of the start-up (`bootstrapMachine.ts`) with the store: changes of the store become events
 * for the machine, and `perform` carries out the machine's commands.
 */
export function createBootstrap({ store, options, perform }: Dependencies) {
  const readInputs = () => readBootstrapInputs(store.getState(), Date.now());
  let sentInputs = readInputs();
  const machine = createMachine<BootstrapState, BootstrapEvent, BootstrapCommand>({
    initial: initialBootstrapState(options, sentInputs),
    transition: bootstrapTransition,
    perform,
  });

  function sendInputs() {
    const inputs = readInputs();
    if (shallowEqual(inputs, sentInputs)) return;
    sentInputs = inputs;
    machine.send({ type: 'inputsChanged', inputs });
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
      sentInputs = readInputs();
      machine.start({ ...machine.getState(), inputs: sentInputs });
      const stopListening = store.subscribe(sendInputs);
      machine.send({ type: 'connectionChanged', isOnline });
      return () => {
        stopListening();
        machine.stop();
      };
    },
  };
}
