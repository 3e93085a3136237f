import type { ModuleSource } from 'src/config/types';
import { createMachine } from 'src/services/machine/createMachine';
import { emptyRow, type RowCommand, type RowEvent, rowTransition } from './rowMachine';

type Request = Extract<RowCommand, { type: 'request' }>;

const aList = (id: string, size?: number, nextDataSourceId?: string): ModuleSource => ({
  id,
  nextDataSourceId,
  dynamicDataSource: { Service: id, params: { size } },
});
const aCard = (id: string, nextDataSourceId?: string): ModuleSource => ({
  id,
  nextDataSourceId,
  editorialItem: { id, style: { background_image: null }, action: null },
});

/** A row whose back end has the given number of items in each list. Their ids are "<list> 0", "<list> 1" and so on. */
function aRow(sources: ModuleSource[], inBackEnd: Record<string, number> = {}, pageSize = 15) {
  const requests: Request[] = [];
  const reports: string[] = [];
  const machine = createMachine<typeof emptyRow, RowEvent, RowCommand>({
    initial: emptyRow,
    transition: rowTransition,
    perform(command) {
      if (command.type === 'request') requests.push(command);
      else
        reports.push(`${command.type} ${command.count}${'hasGap' in command && command.hasGap ? ' with a gap' : ''}`);
    },
  });
  machine.start();
  const shown = () => machine.getState().items.map((item) => item.id);
  const respond = ({ load, dataSource, offset, limit }: Request) => {
    const name = dataSource.Service ?? '';
    const all = Array.from({ length: inBackEnd[name] ?? 0 }, (_, index) => ({ id: `${name} ${index}` }));
    machine.send({
      type: 'loaded',
      load,
      response: { items: all.slice(offset, offset + limit), total_items: all.length },
    });
  };
  const respondToAll = () => {
    for (let request = requests.shift(); request; request = requests.shift()) respond(request);
  };
  return {
    ...machine,
    requests,
    reports,
    shown,
    respond,
    respondToAll,
    failRequest: () => machine.send({ type: 'failed', load: requests.shift()?.load ?? -1 }),
    begin: (isSoft = false) => machine.send({ type: 'started', sources, pageSize, isSoft }),
    /** Loads and scrolls until no more items arrive. */
    scrollThrough() {
      respondToAll();
      for (let before = -1; before !== shown().length; ) {
        before = shown().length;
        machine.send({ type: 'endReached' });
        respondToAll();
      }
      return shown();
    },
  };
}

const ids = (name: string, count: number, from = 0) => Array.from({ length: count }, (_, i) => `${name} ${from + i}`);

test.each<[string, ModuleSource[], Record<string, number>, string[]]>([
  ['a short list', [aList('a', 40)], { a: 5 }, ids('a', 5)],
  ['a list of three pages', [aList('a', 40)], { a: 40 }, ids('a', 40)],
  ['a list without a size gives one page', [aList('a')], { a: 40 }, ids('a', 15)],
  ['a list gives no more than its size', [aList('a', 20)], { a: 40 }, ids('a', 20)],
  ['two lists', [aList('a', 5, 'b'), aList('b', 40)], { a: 30, b: 33 }, [...ids('a', 5), ...ids('b', 33)]],
  [
    'cards before and between lists',
    [aCard('1', '2'), aCard('2', 'a'), aList('a', 17, '3'), aCard('3', 'b'), aList('b', 30)],
    { a: 17, b: 30 },
    ['1', '2', ...ids('a', 17), '3', ...ids('b', 30)],
  ],
  ['an empty list before another', [aList('a', 9, 'b'), aList('b', 9)], { b: 9 }, ids('b', 9)],
  ['a chain that leads nowhere', [aCard('1', 'x'), aCard('2')], {}, ['1']],
  ['more cards than a page', ids('c', 20).map((id, i) => aCard(id, `c ${i + 1}`)), {}, ids('c', 20)],
  ['no source', [], {}, []],
])('%s: scrolling to the end shows each item once', (_, sources, inBackEnd, expected) => {
  const row = aRow(sources, inBackEnd);
  row.begin();
  expect(row.scrollThrough()).toEqual(expected);
  expect(row.getState()).toMatchObject({ phase: 'ready', next: undefined });
});

test('a page is filled from several sources, and the next page continues where the last source stopped', () => {
  const row = aRow([aCard('1', 'a'), aList('a', 100)], { a: 100 });
  row.begin();
  row.respondToAll();
  expect(row.shown()).toEqual(['1', ...ids('a', 14)]);
  expect(row.reports).toEqual(['reportPageEnd 14', 'reportCount 15']);
  row.send({ type: 'endReached' });
  expect(row.requests).toMatchObject([{ offset: 14, limit: 15 }]);
});

test('reaching the end twice sends one request', () => {
  const row = aRow([aList('a', 100)], { a: 100 });
  row.begin();
  row.send({ type: 'endReached' });
  expect(row.requests).toHaveLength(1);
  row.respondToAll();
  row.send({ type: 'endReached' });
  row.send({ type: 'endReached' });
  expect(row.requests).toHaveLength(1);
});

test('a source that fails is skipped, and the last source is requested again at the next scroll', () => {
  const row = aRow([aCard('1', 'a'), aList('a', 9, 'b'), aList('b', 40)], { a: 9, b: 30 });
  row.begin();
  row.failRequest();
  row.respondToAll();
  expect(row.shown()).toEqual(['1', ...ids('b', 14)]);
  row.send({ type: 'endReached' });
  row.failRequest();
  expect(row.getState()).toMatchObject({ phase: 'ready' });
  expect(row.scrollThrough()).toEqual(['1', ...ids('b', 30)]);
});

test('a row that could not load is marked as failed and reports no number of items', () => {
  const row = aRow([aList('a')], { a: 3 });
  row.begin();
  row.failRequest();
  expect(row.getState().phase).toBe('failed');
  expect(row.reports).toEqual(['reportPageEnd 0']);
  row.begin();
  row.respondToAll();
  expect(row.getState()).toMatchObject({ phase: 'ready' });
});

test('a response without a list is reported as a gap, and the next load starts without one', () => {
  const row = aRow([aCard('1', 'a'), aList('a', 40)], { a: 40 });
  const respondWithoutList = () =>
    row.send({ type: 'loaded', load: row.requests.shift()?.load ?? -1, response: undefined });
  row.begin();
  respondWithoutList();
  row.begin();
  row.respondToAll();
  row.send({ type: 'endReached' });
  respondWithoutList();
  row.begin(true);
  row.respondToAll();
  const counts = row.reports.filter((message) => message.startsWith('reportCount'));
  expect(counts).toEqual(['reportCount 1 with a gap', 'reportCount 15', 'reportCount 15']);
});

test('a soft refresh keeps the old items until as many new ones have arrived, and leaves them there if it fails', () => {
  const inBackEnd = { a: 40 };
  const row = aRow([aList('a', 40)], inBackEnd);
  row.begin();
  row.scrollThrough();
  inBackEnd.a = 39;
  row.begin(true);
  row.send({ type: 'endReached' });
  expect(row.shown()).toHaveLength(40);
  row.respondToAll();
  expect(row.shown()).toEqual(ids('a', 39));

  row.begin(true);
  const { load } = row.getState();
  row.respond(row.requests.shift()!);
  row.failRequest();
  expect(row.shown()).toEqual(ids('a', 39));
  expect(row.getState()).toMatchObject({ phase: 'ready', totalItems: 39, load, shownLoad: load - 1 });
});

test('a refresh in which one of several sources fails leaves the row as it was, unless it had always failed', () => {
  const inBackEnd = { a: 4, b: 4 };
  const row = aRow([aList('a', 9, 'b'), aList('b', 9)], inBackEnd);
  row.begin();
  row.respondToAll();
  inBackEnd.b = 2;
  row.begin(true);
  row.failRequest();
  row.respondToAll();
  expect(row.shown()).toEqual([...ids('a', 4), ...ids('b', 4)]);
  expect(row.reports.at(-1)).toBe('reportCount 8');

  row.begin();
  row.failRequest();
  row.respondToAll();
  inBackEnd.b = 3;
  row.begin(true);
  row.failRequest();
  row.respondToAll();
  expect(row.shown()).toEqual(ids('b', 3));
});

test('a response to an earlier load is ignored', () => {
  const row = aRow([aList('a', 40)], { a: 40 });
  row.begin();
  const [late] = row.requests.splice(0) as [Request];
  row.begin();
  row.send({ type: 'loaded', load: late.load, response: { items: [{ id: 'old' }], total_items: 1 } });
  row.send({ type: 'failed', load: late.load });
  expect(row.getState()).toMatchObject({ phase: 'loading', items: [] });
  row.respondToAll();
  expect(row.shown()).toEqual(ids('a', 15));
});
