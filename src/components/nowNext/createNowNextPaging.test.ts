import type { StripeData } from 'src/services/content/types';
import { createNowNextPaging, firstFailureOf, listedChannels } from './createNowNextPaging';

const MINUTE = 60_000;
const channels = (count: number) => Array.from({ length: count }, (_, index) => `c${index}`);

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 20) });
});
afterEach(() => jest.useRealTimers());

/** Responds with one record for each channel, until a test changes `load`. */
function startPaging(channelCount: number) {
  const respond = async (channelsIds: string[]): Promise<StripeData> => ({
    items: channelsIds.map((channel_id) => ({ channel_id })),
  });
  const load = jest.fn<Promise<StripeData>, [string[], boolean]>(respond);
  const paging = createNowNextPaging(channels(channelCount), load);
  const shown = () => Object.values(paging.getState().pages).flatMap(({ data }) => data.map((item) => item.channel_id));
  return { paging, load, respond, shown };
}

test('channels load in pages of twelve, and only the first page shows a loading indicator', async () => {
  const { paging, load, shown } = startPaging(25);
  for (const page of [1, 2, 3]) await paging.load(page);
  expect(load.mock.calls.map(([ids, isSilent]) => [ids.length, isSilent])).toEqual([
    [12, false],
    [12, true],
    [1, true],
  ]);
  expect(shown()).toEqual(channels(25));
  expect(paging.getState().loadedPage).toBe(3);
});

test('a list that opens at a channel loads only its page, and others when their channels come into view', async () => {
  const { paging, load } = startPaging(400);
  const all = () => listedChannels(paging.getState().pages).map(({ channel_id }) => channel_id);
  const firstRequested = () => load.mock.calls.map(([ids]) => ids[0]);
  expect(await paging.loadPageOf('c390')).toBe(390);
  expect(all()).toEqual(channels(400));
  paging.loadNew(['c383', 'c384', 'c396']);
  paging.loadNew(['c383', 'c390']);
  await jest.advanceTimersByTimeAsync(0);
  expect(firstRequested()).toEqual(['c384', 'c372', 'c396']);
  expect(await paging.loadPageOf('elsewhere')).toBe(-1);
  expect(load).toHaveBeenCalledTimes(3);
});

test('a list also opens at a channel whose programmes can’t be loaded yet', async () => {
  const { paging, load, shown } = startPaging(25);
  load.mockRejectedValueOnce(new Error('offline'));
  expect(await paging.loadPageOf('c13')).toBe(13);
  paging.updateStalePages({ repeatsFailed: true });
  await jest.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual(channels(25).slice(12, 24));
});

test('a list that opens at a channel also contains the channels that the back end leaves out', async () => {
  const { paging, load, respond } = startPaging(14);
  load.mockImplementation((ids) => respond(ids.filter((id) => id !== 'c1')));
  expect(await paging.loadPageOf('c1')).toBe(1);
  expect(listedChannels(paging.getState().pages).map(({ channel_id }) => channel_id)).toEqual(channels(14));
});

test('only outdated pages load again, and one whose update fails keeps its old items until it is repeated', async () => {
  const { paging, load, shown } = startPaging(13);
  await paging.load(2);
  jest.advanceTimersByTime(4 * MINUTE);
  await paging.load(1);
  jest.advanceTimersByTime(2 * MINUTE);
  load.mockClear();
  load.mockRejectedValueOnce(new Error('offline'));
  paging.updateStalePages();
  paging.updateStalePages();
  await jest.advanceTimersByTimeAsync(0);
  expect(load.mock.calls).toEqual([[['c12'], true]]);
  expect(shown()).toEqual(channels(13));
  expect(paging.getState().loadedPage).toBe(1);
  expect(firstFailureOf(paging.getState().pages)).toBe(Date.now());
  jest.advanceTimersByTime(2 * MINUTE);
  paging.updateStalePages();
  expect(load).toHaveBeenCalledTimes(1);
  paging.updateStalePages({ repeatsFailed: true });
  await jest.advanceTimersByTimeAsync(0);
  expect(load.mock.calls.slice(1)).toEqual([[['c12'], true]]);
  expect(firstFailureOf(paging.getState().pages)).toBeUndefined();
});

test('the list can continue after the page that was updated last', async () => {
  const { paging, load, shown } = startPaging(13);
  await paging.load(1);
  await paging.load(2);
  jest.advanceTimersByTime(6 * MINUTE);
  load.mockRejectedValue(new Error('offline'));
  paging.updateStalePages({ keepsPosition: false });
  await jest.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual(channels(13));
  expect(paging.getState().loadedPage).toBe(2);
});

test('a response that is outdated on arrival is requested again only after a minute', async () => {
  const { paging, load } = startPaging(3);
  load.mockResolvedValue({ items: [], nextUpdate: Date.now() / 1000 - 100 });
  await paging.load(1);
  paging.updateStalePages();
  expect(load).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(MINUTE + 1);
  paging.updateStalePages();
  expect(load).toHaveBeenCalledTimes(2);
});

test('a response to a request from before `reset` is ignored', async () => {
  const { paging, shown } = startPaging(3);
  const old = paging.load(1);
  paging.reset(['other']);
  await old;
  expect(shown()).toEqual([]);
  await paging.load(1);
  expect(shown()).toEqual(['other']);
});

test('when the user gets other channels, the pages that were requested show these', async () => {
  const { paging, load, shown } = startPaging(14);
  await paging.load(1);
  await paging.load(2);
  load.mockClear();
  paging.refetch(['other']);
  await jest.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual(['other']);
  expect(load).toHaveBeenCalledTimes(1);
  expect(paging.getState().loadedPage).toBe(1);
});

test('for another user all requested pages load again, and late responses for the previous user are ignored', async () => {
  const { paging, load, shown } = startPaging(30);
  const titled = (title: string) => async (ids: string[]) => ({ items: ids.map(() => ({ channel_id: title })) });
  load.mockImplementation(titled('old'));
  await paging.load(1);
  const late = paging.load(2);
  load.mockClear();
  load.mockImplementation(titled('new'));
  paging.refetch();
  expect(shown()).toEqual(Array(12).fill('old'));
  await late;
  await jest.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual(Array(24).fill('new'));
  expect(load).toHaveBeenCalledTimes(2);

  load.mockRejectedValue(new Error('offline'));
  paging.refetch();
  await jest.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual([]);
});
