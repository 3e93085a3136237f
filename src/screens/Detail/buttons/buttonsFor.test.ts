import type { ContentMetadata } from 'src/services/content/types';
import { buttonsFor } from './buttonsFor';

const nowMs = Date.UTC(2026, 2, 10, 20);
const now = nowMs / 1000;
const hour = 3600;

const film: ContentMetadata = {
  id: 'f',
  type: 'other',
  item_type: 'VOD',
  playback_urls: [{ type: 'movie', url: 'u' }],
};
const trailer = { type: 'trailer', url: 't' } as const;
const episode: ContentMetadata = { type: 'episode', item_type: 'VOD', playback_urls: [{ type: 'episode', url: 'u' }] };
const broadcast = (start: number): ContentMetadata => ({
  type: 'other',
  item_type: 'EPG',
  air_time_start: start,
  air_time_end: start + hour,
  playback_urls: [{ url: 'u' }],
});
const elsewhere = { deepLink: { url: 'service://film' } };

const rent = { offerId: 'r', type: 'RENTAL' };
const buy = { offerId: 'b', type: 'EST' };

const viewer = {
  isLoggedIn: true,
  isGuest: false,
  isBlocked: false,
  isOwned: true,
  isOffersFetching: false,
  isOutsideOfAvailabilityWindow: false,
  isSeriesPage: false,
};
const shown = (item: ContentMetadata, changes: Partial<Parameters<typeof buttonsFor>[1]> = {}, channel = {}) =>
  buttonsFor(item, { ...viewer, ...changes }, channel, nowMs).map((button) =>
    'isPrimary' in button ? `${button.kind}${button.isPrimary ? '!' : ''}` : button.kind,
  );

test.each<[string, ContentMetadata, object, string[]]>([
  ['only the log-in for who is signed out', film, { isLoggedIn: false, isBlocked: true }, ['logIn']],
  ['a wait for the offers', film, { isOffersFetching: true, isBlocked: true }, ['loading']],
  ['nothing of what is blocked', film, { isBlocked: true, isOwned: false, offers: [rent] }, []],
  ['nothing without a stream', { type: 'other' }, {}, []],
  ['the offers, renting first in weight', film, { isOwned: false, offers: [rent, buy] }, ['offer!', 'offer']],
  ['one offer in full weight', film, { isOwned: false, offers: [buy] }, ['offer!']],
  ['nothing when nothing is offered', film, { isOwned: false, offers: [] }, []],
  [
    'no way to watch for free when the offers are unknown',
    { ...film, playback_urls: [...film.playback_urls!, trailer] },
    { isOwned: false },
    ['retry', 'trailer'],
  ],
  ['why it does not start', film, { isOutsideOfAvailabilityWindow: true }, ['unavailable']],
  ['guests no reason', film, { isOutsideOfAvailabilityWindow: true, isGuest: true }, ['watch']],
  ['the app of the service that has it', { ...film, ...elsewhere }, {}, ['partnerApp!']],
  ['the film and its trailer', { ...film, playback_urls: [...film.playback_urls!, trailer] }, {}, ['watch', 'trailer']],
  ['one button for a film that was broadcast too', { ...film, ...broadcast(now - 9 * hour), ...film }, {}, ['watch']],
  ['an episode', episode, { isSeriesPage: true }, ['watch']],
  ['what has been on', broadcast(now - 9 * hour), {}, ['watch']],
  ['nothing of what is to come', broadcast(now + hour), {}, []],
])('the page shows %s', (_what, item, changes, buttons) => {
  expect(shown(item, changes)).toEqual(buttons);
});

test('a live programme plays from its channel and shows how much of it is over', () => {
  const live = { ...broadcast(now - 60), playback_urls: [] };
  const channel = { playback_urls: [{ url: 'live' }] };
  expect(buttonsFor(live, viewer, channel, nowMs)).toEqual([{ kind: 'watch', isLive: true, hasWatchedBar: true }]);
  expect(buttonsFor(live, viewer, undefined, nowMs)).toEqual([]);
  // A live programme of another service also plays here. Only `isLTE` reserves it for that service's app.
  expect(shown({ ...live, ...elsewhere }, {}, channel)).toEqual(['watch']);
  expect(shown({ ...live, ...elsewhere, isLTE: true }, {}, channel)).toEqual(['partnerApp!']);
});
