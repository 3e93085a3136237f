import type { ContentMetadata } from 'src/services/content/types';
import { getBlockReason } from './getBlockReason';
import { isAvailable } from './isAvailable';
import { isWatchable } from './isWatchable';
import { playOffers } from './playOffers';

const HOUR = 3600;
const now = 1_000_000;
const nowMs = now * 1000;

const aFilm = (changes: ContentMetadata = {}): ContentMetadata => ({
  id: 'film',
  type: 'movie',
  item_type: 'VOD',
  playback_urls: [{ type: 'movie', url: 'film.mpd' }],
  ...changes,
});
const aProgram = (startsIn: number, changes: ContentMetadata = {}): ContentMetadata => ({
  id: 'news',
  type: 'program',
  item_type: 'EPG',
  air_time_start: now + startsIn,
  air_time_end: now + startsIn + 2 * HOUR,
  ...changes,
});
const channel: ContentMetadata = { playback_urls: [{ type: 'movie', url: 'live.mpd' }] };
const partner = { deepLink: { url: 'partner://film' } };

test.each<[string, ContentMetadata, string[]]>([
  ['a film', aFilm(), ['watch']],
  ['a film without a stream', aFilm({ playback_urls: [] }), []],
  ['an item with only a trailer', aFilm({ playback_urls: [{ type: 'trailer', url: 't.mpd' }] }), ['trailer']],
  ['a film in a partner’s app', aFilm(partner), ['partnerApp']],
  ['a live programme', aProgram(-HOUR), ['watch']],
  ['a live programme that a partner shows, too', aProgram(-HOUR, partner), ['watch']],
  ['a live programme that only the partner may show', aProgram(-HOUR, { ...partner, isLTE: true }), ['partnerApp']],
  ['a programme that has not begun', aProgram(HOUR), []],
  ['an ended programme without catch-up', aProgram(-9 * HOUR), []],
  ['an ended programme with catch-up', aProgram(-9 * HOUR, { catchupInstance: { url: 'c.mpd' } }), ['watch']],
])('%s offers %j', (_, item, expected) => {
  const offers = Object.entries(playOffers(item, channel, nowMs));
  expect(offers.flatMap(([name, isOffered]) => (isOffered ? name : []))).toEqual(expected);
});

test('a film can be played while it is in the catalogue, and later only if it is bought or still rented', () => {
  const lapsed = { availableFrom: nowMs - 2 * HOUR, availableTo: String(nowMs - HOUR) };
  const film = aFilm({ playback_urls: [{ url: 'film.mpd', ...lapsed }] });
  const until = (endMs: number, est = false) => [{ assetId: 'film', expires: new Date(endMs).toISOString(), est }];
  expect(isAvailable(film, [], nowMs)).toBe(false);
  expect(isAvailable(film, [{ assetId: 'other' }], nowMs)).toBe(false);
  expect(isAvailable(film, until(nowMs + 1000), nowMs)).toBe(true);
  expect(isAvailable(film, until(nowMs - 1000), nowMs)).toBe(false);
  expect(isAvailable(film, until(nowMs - 1000, true), nowMs)).toBe(true);
  const current = { availableFrom: String(nowMs - 1), availableTo: nowMs + 1 };
  expect(isAvailable(aFilm({ playback_urls: [current] }), [], nowMs)).toBe(true);
});

test('catch-up has a period of its own, which doesn’t matter for a live programme', () => {
  const withWindow = { catchup: true, catchupInstance: { activateTs: 1, deactivateTs: nowMs - 1 } };
  expect(isAvailable(aProgram(-9 * HOUR, withWindow), [], nowMs)).toBe(false);
  expect(isAvailable(aProgram(-HOUR, withWindow), [], nowMs)).toBe(true);
});

test('an ended episode can be watched if its broadcast has catch-up', () => {
  const ended = (changes?: ContentMetadata) => aProgram(-9 * HOUR, { type: 'episode', ...changes });
  expect(isWatchable(ended({ catchup: true, catchupInstance: { url: 'c.mpd' } }), nowMs)).toBe(true);
  expect(isWatchable(ended(), nowMs)).toBe(false);
});

test('a blackout counts before the age limit', () => {
  const rated = (parental_rating: number, blackedOut = false) => ({ parental_rating, blackedOut });
  expect(getBlockReason(rated(18, true), 12)).toBe('blackout');
  expect(getBlockReason(rated(15), 12)).toBe('ageLimit');
  expect(getBlockReason(rated(12), 12)).toBeUndefined();
  expect(getBlockReason({}, 0)).toBeUndefined();
});
