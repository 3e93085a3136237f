import { ContentMarkers, getMarkerTextKey, markerWords } from './contentMarker';

const seconds = (text: string) => new Date(text).getTime() / 1000;
const day = 24 * 60 * 60;
const now = new Date('2026-01-12T10:30:00').getTime();
const started = (secondsAgo: number) => now / 1000 - secondsAgo;

const { NOW, LAST_CHANCE, EXPIRES_SOON, EXPIRES_SOON_ONE_DAY_LEFT, EXPIRES_IN_HOURS, EXPIRES_IN_MINUTES } =
  ContentMarkers;

const markerOf = (start?: number, end?: number, isCatchup = false, expiresAt?: string, language = 'en') =>
  getMarkerTextKey(start, end, expiresAt, language, isCatchup, now);

describe('a programme', () => {
  const start = seconds('2026-01-12T10:00:00');
  const end = seconds('2026-01-12T11:00:00');

  test.each([
    ['on air', start, end, { textKey: NOW }],
    ['on air, with its end in milliseconds', start, end * 1000, { textKey: NOW }],
    ['on air, with a fraction of a second in its start', start + 0.25, end, { textKey: NOW }],
    ['that starts right now', now / 1000, end, undefined],
    ['that has started and has no end', start, undefined, undefined],
    ['without times', undefined, end, undefined],
    ['of tomorrow', seconds('2026-01-13T20:15:00'), undefined, { daysLeft: 'Tue. 20:15' }],
  ])('%s', (_, from, to, marker) => {
    expect(markerOf(from, to)).toEqual(marker);
  });

  test.each([
    [3, undefined, undefined],
    [4, { textKey: EXPIRES_SOON, daysLeft: '3' }, { textKey: EXPIRES_SOON, daysLeft: '3' }],
    [5, { textKey: LAST_CHANCE }, { textKey: EXPIRES_SOON, daysLeft: '2' }],
    [6, { textKey: LAST_CHANCE }, { textKey: EXPIRES_SOON_ONE_DAY_LEFT, daysLeft: '1' }],
    [30, { textKey: LAST_CHANCE }, { textKey: EXPIRES_SOON_ONE_DAY_LEFT, daysLeft: '1' }],
  ])('that started %i days ago shows the days left, counted from its start', (days, inCatchup, otherwise) => {
    const from = started(days * day + 3600);
    expect(markerOf(from, from + 1800, true)).toEqual(inCatchup);
    expect(markerOf(from, from + 1800, false)).toEqual(otherwise);
  });

  test.each([
    ['no', 'ons. 20:15'],
    ['da', 'ons. 20:15'],
    ['fi', 'ke. 20:15'],
    ['xx', 'Wed. 20:15'],
  ])('in the future shows its weekday in the language %s', (language, text) => {
    expect(markerOf(seconds('2026-01-14T20:15:00'), undefined, false, undefined, language)?.daysLeft).toBe(text);
  });

  test('creates a date formatter only for the first badge with its weekday', () => {
    const formatted = jest.spyOn(Date.prototype, 'toLocaleDateString');
    const badges = ['2026-01-16T09:00:00', '2026-01-16T23:59:00', '2026-01-23T00:00:00'].map(
      (start) => markerOf(seconds(start), undefined, false, undefined, 'sv')?.daysLeft,
    );
    expect(badges).toEqual(['fre. 09:00', 'fre. 23:59', 'fre. 00:00']);
    expect(formatted).toHaveBeenCalledTimes(1);
    formatted.mockRestore();
  });
});

test.each([
  [40, { textKey: EXPIRES_IN_HOURS, daysLeft: '1' }],
  [30, { textKey: EXPIRES_IN_HOURS, daysLeft: '1' }],
  [29, { textKey: EXPIRES_IN_MINUTES, daysLeft: '29' }],
  [47 * 60 + 20, { textKey: EXPIRES_IN_HOURS, daysLeft: '47' }],
  [0, undefined],
  [-5, undefined],
  [Number.NaN, undefined],
])('a rental with %d minutes left shows these instead of its air times', (minutes, marker) => {
  const expiresAt = Number.isNaN(minutes) ? 'soon' : new Date(now + minutes * 60_000).toISOString();
  expect(markerOf(started(60), started(-60), true, expiresAt)).toEqual(marker);
});

test('a badge shows its text without the placeholder', () => {
  const texts: Record<string, string> = { [EXPIRES_SOON]: '%days nr% days left', [NOW]: 'Now' };
  const translate = (key: string) => texts[key] ?? key;
  expect(markerWords({ textKey: EXPIRES_SOON, daysLeft: '3' }, translate)).toBe(' days left');
  expect(markerWords({ textKey: NOW }, translate)).toBe('Now');
  expect(markerWords({ daysLeft: 'Mon. 20:15' }, translate)).toBe('');
});
