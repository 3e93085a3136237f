import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { tileName } from './tileName';

const HOUR = 3600;
const DAY = 24 * HOUR;
const nowMs = new Date(2026, 2, 4, 20, 30).getTime();
const from = (start: number, end = start + 2 * HOUR) => ({
  air_time_start: nowMs / 1000 + start,
  air_time_end: nowMs / 1000 + end,
});
const episode = { title: 'Isfjorden', season_no: 2, episode_no: 5, episode_title: 'The ferry' };
const match = { title: 'Norway - Sweden' };

beforeEach(() => jest.useFakeTimers({ now: nowMs }));
afterEach(() => jest.useRealTimers());

test.each([
  ['a film', { title: 'Isfjorden' }, {}, 'Isfjorden'],
  ['a tile of a top ten', { title: 'Isfjorden' }, { isTopTen: true, index: 2 }, '3, Isfjorden'],
  ['an episode', episode, {}, 'Isfjorden, S2 E5 The ferry'],
  ['an episode in the list of its series', episode, { isSeriesDetailPage: true }, 'S2 E5 The ferry'],
  ['a match that is on', { ...match, ...from(-HOUR) }, {}, 'Norway - Sweden, Now, Today 19:30 - 21:30'],
  ['a future match', { ...match, ...from(DAY) }, {}, 'Norway - Sweden, Tomorrow 20:30 - 22:30'],
  ['an old programme', { ...match, ...from(-4 * DAY) }, {}, 'Norway - Sweden, 3 days left'],
  [
    'an old match on the sports page',
    { ...match, ...from(-DAY) },
    { isSportsPage: true },
    'Norway - Sweden, Yesterday 20:30 - 22:30',
  ],
  ['a tile without a badge', { ...match, ...from(-4 * DAY) }, { hideContentMarker: true }, 'Norway - Sweden'],
])('a screen reader reads what is on the tile of %s', (_what, item, options, name) => {
  expect(tileName({ item, pageStyle: DEFAULT_PAGE_STYLING, ...options })).toBe(name);
});

test('a screen reader reads how long a rented film can still be watched', () => {
  const expiresAt = new Date(nowMs + 5 * HOUR * 1000).toISOString();
  expect(tileName({ item: { title: 'Isfjorden' }, pageStyle: DEFAULT_PAGE_STYLING }, expiresAt)).toBe(
    'Isfjorden, 5h left',
  );
});
