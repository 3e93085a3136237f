import { createMachine } from './createMachine';

type Event = 'one' | 'two' | 'broken';

function aMachine() {
  const performed: string[] = [];
  const machine = createMachine<string, Event, string>({
    initial: '',
    transition: (state, event) => ({ state: `${state}${event} `, commands: [`${event} begins`, `${event} ends`] }),
    perform(command, send) {
      performed.push(command);
      if (command === 'one begins') send('two');
      if (command === 'broken begins') throw new Error('The command fails.');
    },
  });
  return { machine, performed };
}

test('an event that a command sends waits until the commands before it are done', () => {
  const { machine, performed } = aMachine();
  machine.start();
  machine.send('one');
  expect(performed).toEqual(['one begins', 'one ends', 'two begins', 'two ends']);
  expect(machine.getState()).toBe('one two ');
});

test('events are ignored unless the machine runs, and listeners are called after a change', () => {
  const { machine } = aMachine();
  const listener = jest.fn();
  machine.subscribe(listener);
  machine.send('one');
  machine.start();
  machine.send('two');
  machine.stop();
  machine.send('one');
  expect(machine.getState()).toBe('two ');
  expect(listener).toHaveBeenCalledTimes(1);
});

test('after a command has thrown, the machine still handles later events', () => {
  const { machine } = aMachine();
  machine.start();
  expect(() => machine.send('broken')).toThrow('The command fails.');
  machine.send('two');
  expect(machine.getState()).toBe('broken two ');
});
