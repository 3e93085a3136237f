import type { StripeData } from 'src/services/content/types';
import { type CollectionEvent, collectionTransition, emptyCollection, type RequestPage } from './collectionMachine';

const page = (from: number, count: number, total_items?: number): StripeData => ({
  items: Array.from({ length: count }, (_, index) => ({ id: String(from + index) })),
  total_items,
});

/** Sends the events in this order. A response belongs to the latest load, unless the event names another one. */
function run(events: (CollectionEvent | StripeData | 'failed')[]) {
  let state = emptyCollection;
  const requests: RequestPage[] = [];
  for (const event of events) {
    const { load } = state;
    const sent: CollectionEvent =
      event === 'failed'
        ? { type: 'failed', load }
        : 'items' in event
          ? { type: 'loaded', load, response: event }
          : event;
    const step = collectionTransition(state, sent);
    state = step.state;
    requests.push(...step.commands);
  }
  return { state, offsets: requests.map(({ offset }) => offset), ids: state.items.map((item) => item.id) };
}

const started: CollectionEvent = { type: 'started', pageSize: 4 };
const endReached: CollectionEvent = { type: 'endReached' };
const screenOf = (itemsToLoad: number): CollectionEvent => ({ type: 'measured', itemsToLoad });

test('a tall screen is filled page by page, whether it is measured before or after the first page', () => {
  const pages = [page(0, 4, 30), page(4, 4, 30), page(8, 4, 30)];
  expect(run([started, screenOf(9), ...pages]).offsets).toEqual([0, 4, 8]);
  expect(run([started, pages[0]!, screenOf(9), pages[1]!, pages[2]!]).offsets).toEqual([0, 4, 8]);
  expect(run([started, screenOf(4), pages[0]!]).offsets).toEqual([0]);
});

test('the end of the list requests the next page once, until all items have loaded', () => {
  const { offsets, ids } = run([started, page(0, 4, 6), endReached, endReached, page(4, 2, 6), endReached]);
  expect(offsets).toEqual([0, 4]);
  expect(ids).toEqual(['0', '1', '2', '3', '4', '5']);
});

test.each([
  ['without a total only the first page loads', undefined, undefined, [0]],
  ['the total from the row before counts if the response has a lower one', 9, 4, [0, 4]],
])('%s', (_, knownTotal, total, offsets) => {
  expect(run([{ ...started, knownTotal } as CollectionEvent, page(0, 4, total), endReached]).offsets).toEqual(offsets);
});

test('a failed page is not skipped, and a later response ends the failure', () => {
  const failed = [started, page(0, 4, 8), endReached, 'failed'] as const;
  expect(run([...failed]).state.phase).toBe('failed');
  const { offsets, state, ids } = run([...failed, { type: 'retried' }, page(4, 4, 8)]);
  expect(offsets).toEqual([0, 4, 4]);
  expect(state.phase).toBe('ready');
  expect(ids).toHaveLength(8);
});

test('a new start ignores older responses, and a soft one keeps the old items until the new ones arrive', () => {
  const late: CollectionEvent = { type: 'loaded', load: 1, response: page(90, 4, 8) };
  expect(run([started, started, late]).ids).toEqual([]);
  const soft: CollectionEvent = { ...started, isSoft: true } as CollectionEvent;
  expect(run([started, page(0, 2, 2), soft]).ids).toEqual(['0', '1']);
  expect(run([started, page(0, 2, 2), soft, page(5, 1, 1)]).ids).toEqual(['5']);
});

test('a refresh that fails leaves the grid as it was, and it can still load more', () => {
  const soft: CollectionEvent = { ...started, isSoft: true } as CollectionEvent;
  const { state, offsets, ids } = run([started, page(0, 4, 8), soft, soft, 'failed', endReached, page(4, 4, 8)]);
  expect([state.phase, offsets, ids.length]).toEqual(['ready', [0, 0, 0, 4], 8]);
  expect(state.shownLoad).toBeLessThan(state.load);
});

test('a list of unknown length has at least the items that have arrived', () => {
  expect(run([started, page(0, 3)]).state.total).toBe(3);
});
