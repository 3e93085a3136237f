import type { ContentMetadata } from 'src/services/content/types';
import { checkPlayAllowed } from './checkPlayAllowed';
import { isAvailable } from './isAvailable';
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
const aProgramme = (startsIn: number, changes: ContentMetadata = {}): ContentMetadata => ({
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
  ['a trailer alone', aFilm({ playback_urls: [{ type: 'trailer', url: 't.mpd' }] }), ['trailer']],
  ['a film in a partner’s app', aFilm(partner), ['partnerApp']],
  ['what is on air', aProgramme(-HOUR), ['watch']],
  ['what is on air here and at a partner', aProgramme(-HOUR, partner), ['watch']],
  ['what only the partner may show live', aProgramme(-HOUR, { ...partner, isLTE: true }), ['partnerApp']],
  ['what is still to come', aProgramme(HOUR), []],
  ['what has ended without catch-up', aProgramme(-9 * HOUR), []],
  ['what has ended with catch-up', aProgramme(-9 * HOUR, { catchupInstance: { url: 'c.mpd' } }), ['watch']],
])('%s offers %j', (_, item, expected) => {
  const offers = Object.entries(playOffers(item, channel, nowMs));
  expect(offers.flatMap(([name, isOffered]) => (isOffered ? name : []))).toEqual(expected);
});

test('the catalogue’s window holds unless the film is bought, or rented and not run out', () => {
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

test('catch-up has a window of its own, which does not concern what is on air', () => {
  const withWindow = { catchup: true, catchupInstance: { activateTs: 1, deactivateTs: nowMs - 1 } };
  expect(isAvailable(aProgramme(-9 * HOUR, withWindow), [], nowMs)).toBe(false);
  expect(isAvailable(aProgramme(-HOUR, withWindow), [], nowMs)).toBe(true);
});

test('a blackout comes before the age limit, and the country’s limit stands in for level -1', () => {
  const rated = (parental_rating: number, blackedOut = false) => ({ parental_rating, blackedOut });
  expect(checkPlayAllowed(rated(18, true), { parentalLevel: 12 }, 'no')).toBe('blackout');
  expect(checkPlayAllowed(rated(15), { parentalLevel: 12 }, 'no')).toBe('ageLimit');
  expect(checkPlayAllowed(rated(18), { parentalLevel: -1 }, 'no')).toBe('ageLimit');
  expect(checkPlayAllowed({}, { parentalLevel: -1 }, 'no')).toBeUndefined();
  expect(checkPlayAllowed(rated(18), undefined, 'no')).toBeUndefined();
});
