import { setActiveProfile } from '../../profiles/actions';
import { delayedResponse, type FakeResponse, type SentRequest, startStore } from '../../testing/startStore';
import { getFullDayPrograms } from '../actions';
import { selectGuideDay } from '../selectors';

const midnight = new Date(2026, 2, 10);
const idsFrom = (first: number, count: number) => Array.from({ length: count }, (_, index) => `c${first + index}`);
const requested = ({ query }: SentRequest) => query.channelIds?.split(',') ?? [];
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

function startGuide(respond: (request: SentRequest) => FakeResponse | Promise<FakeResponse> = () => ({ body: {} })) {
  const { state, sent, dispatch } = startStore({ Tv: { epg_list: '/epg' } }, { '/epg': respond });
  return {
    sent,
    dispatch,
    portions: () => sent.map((request) => [requested(request)[0], requested(request).length]),
    loadedChannels: () => Object.keys(selectGuideDay(midnight)(state())?.programsByChannels ?? {}).length,
  };
}

test('a usual operator’s day is loaded with one request, and a large one’s in portions, the visible channels first', async () => {
  let firstVisibleRow = 20;
  const { dispatch, sent, portions, loadedChannels } = startGuide(({ query }) => {
    // The viewer scrolls down while the first visible channels load.
    if (query.channelIds?.startsWith('c20,')) firstVisibleRow = 62;
    return { body: { items: [] } };
  });
  dispatch(getFullDayPrograms(midnight, idsFrom(0, 50)));
  await settle();
  expect(portions()).toEqual([['c0', 50]]);

  sent.length = 0;
  dispatch(getFullDayPrograms(midnight, idsFrom(0, 160), { getFirstVisibleRow: () => firstVisibleRow }));
  await settle();
  expect(portions()).toEqual([
    ['c20', 15],
    ['c62', 15],
    ['c77', 50],
    ['c45', 50],
    ['c0', 30],
  ]);
  expect(loadedChannels()).toBe(160);
});

test('one failed portion doesn’t keep the others from loading, and is loaded alone the next time', async () => {
  let isFailing = true;
  const isBroken = (request: SentRequest) => isFailing && requested(request).includes('c3');
  const { dispatch, sent, portions, loadedChannels } = startGuide((request) =>
    isBroken(request) ? { status: 500 } : { body: { items: [] } },
  );
  const onNoResponse = jest.fn();
  dispatch(getFullDayPrograms(midnight, idsFrom(0, 60), { onNoResponse }));
  await settle();
  expect([loadedChannels(), onNoResponse.mock.calls.length]).toEqual([45, 1]);

  isFailing = false;
  sent.length = 0;
  dispatch(getFullDayPrograms(midnight, idsFrom(0, 60), { onlyMissing: true }));
  await settle();
  expect(portions()).toEqual([['c0', 15]]);
  expect(loadedChannels()).toBe(60);
});

test('while the service is down, only two portions are requested', async () => {
  const { dispatch, sent } = startGuide(() => ({ status: 500 }));
  const onNoResponse = jest.fn();
  dispatch(getFullDayPrograms(midnight, idsFrom(0, 400), { onNoResponse }));
  await settle();
  expect([sent.length, onNoResponse.mock.calls.length]).toEqual([2, 1]);
});

test('after a change of profile, no more portions are loaded for the previous one', async () => {
  const { response, arrive } = delayedResponse();
  const { dispatch, sent, loadedChannels } = startGuide(() => response);
  dispatch(setActiveProfile({ id: 'kid', name: 'Kid', parentalLevel: 7, kids: true }));
  dispatch(getFullDayPrograms(midnight, idsFrom(0, 60)));
  dispatch(setActiveProfile({ id: 'parent', name: 'Parent', parentalLevel: 18 }));
  arrive({ body: { items: [] } });
  await settle();
  expect(sent).toHaveLength(1);
  expect(loadedChannels()).toBe(0);
});
