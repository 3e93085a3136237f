import { hasFoundNothing, initialSearchState, type SearchEvent, type SearchRules, search } from './searchMachine';

const PAUSE: unique symbol = Symbol('pause');
type Step = string | typeof PAUSE | { key: 'search' } | { row: number } | { resumed: string };

/** Plays the steps of a user. At a `PAUSE`, the text that waits for a pause in typing is searched. */
function play(steps: Step[], rules: Partial<SearchRules> = {}) {
  const searched: string[] = [];
  let state = initialSearchState({ minLength: 3, isIos: false, rowCount: 3, ...rules });
  let waiting: SearchEvent | undefined;
  const send = (event: SearchEvent) => {
    const { state: next, commands } = search(state, event);
    state = next;
    for (const command of commands) {
      if (command.do === 'waitForPause') waiting = { ...command, type: 'paused' };
      if (command.do === 'reportSearch') searched.push(command.term);
    }
  };
  for (const step of steps) {
    if (step === PAUSE) {
      const event = waiting;
      waiting = undefined;
      if (event) send(event);
    } else if (typeof step === 'string') send({ type: 'typed', text: step });
    else if ('key' in step) send({ type: 'submitted' });
    else if ('resumed' in step) send({ type: 'resumed', term: step.resumed });
    else send({ type: 'rowLoaded', count: step.row, contentType: 'ALL' });
  }
  return { state, searched };
}

const enter = { key: 'search' } as const;

test.each<[string, Step[], string[], string, Partial<SearchRules>?]>([
  ['a short text is not searched by typing', ['fj', PAUSE], [], ''],
  ['a short text is searched with the search key', ['fj', enter, PAUSE], ['fj'], 'fj'],
  ['typing without a pause searches only once', ['fjo', 'fjor', PAUSE], ['fjor'], 'fjor'],
  ['the search key adds nothing to a long text', ['fjord', PAUSE, enter, PAUSE], ['fjord'], 'fjord'],
  [
    'deleting keeps the last results while the rest is too short for a search',
    ['fjord', PAUSE, 'fj', PAUSE],
    ['fjord'],
    'fjord',
  ],
  ['an emptied field ends the search', ['fjord', PAUSE, '', PAUSE], ['fjord'], ''],
  ['a text that is deleted before the pause is not searched', ['fjord', '', PAUSE], [], ''],
  ['deleting one character searches the rest', ['fjord', PAUSE, 'fjor', PAUSE], ['fjord', 'fjor'], 'fjor'],
  ['spaces around a term are ignored', [' fjord ', PAUSE, 'fjord', PAUSE], ['fjord'], 'fjord'],
  ['spaces alone search nothing', ['   ', PAUSE], [], ''],
  [
    'three dots are searched, which the iOS keyboard replaces by one character',
    ['a…', enter, PAUSE],
    ['a…'],
    'a…',
    { isIos: true },
  ],
  [
    'a search that continues after a lost connection is not reported again',
    [{ resumed: 'fjord' }, 'fjord', PAUSE],
    [],
    'fjord',
  ],
  ['the configuration can allow shorter texts', ['fj', PAUSE], ['fj'], 'fj', { minLength: 2 }],
])('%s', (_, steps, searched, term, rules = {}) => {
  const result = play(steps, rules);
  expect(result.searched).toEqual(searched);
  expect(result.state.term).toBe(term);
});

test('a search ends when every row has reported, and has found nothing only if all rows are empty', () => {
  expect(play(['fjord', PAUSE, { row: 0 }, { row: 0 }]).state.isLoading).toBe(true);
  const nothing = play(['fjord', PAUSE, { row: 0 }, { row: 0 }, { row: 0 }]).state;
  expect([nothing.isLoading, hasFoundNothing(nothing)]).toEqual([false, true]);
  const something = play(['fjord', PAUSE, { row: 0 }, { row: 4 }, { row: 0 }]).state;
  expect([something.isLoading, hasFoundNothing(something)]).toEqual([false, false]);
  expect(play(['fjord', PAUSE], { rowCount: 0 }).state.isLoading).toBe(false);
});
