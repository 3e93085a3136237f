/*
 * Checks which buttons buttonsFor returns and in what order, at a fixed time, so the results don't
 * depend on the real clock. Each row of the table starts from the same viewer, changes the item or
 * the viewer's state, and compares the result as short strings. Those strings leave out the live
 * and progress flags, so the last test also compares a complete object.
 */
import type { ContentMetadata } from 'src/services/content/types';
import { buttonsFor } from './buttonsFor';

/**
 * buttonsFor takes the current time in milliseconds, while air times are in seconds, so both forms
 * are kept.
 */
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
/**
 * Each broadcast lasts an hour: one that began at now - 60 is still on, and one that began at now
 * - 9 * hour ended eight hours ago.
 */
const broadcast = (start: number): ContentMetadata => ({
  type: 'other',
  item_type: 'EPG',
  air_time_start: start,
  air_time_end: start + hour,
  playback_urls: [{ url: 'u' }],
});
const elsewhere = { deepLink: { url: 'service://film' } };

/**
 * Every type except 'EST' counts as a rental. A rental is always highlighted, a purchase only if
 * it is the sole offer.
 */
const rent = { offerId: 'r', type: 'RENTAL' };
const buy = { offerId: 'b', type: 'EST' };

/**
 * A signed-in owner whom nothing stops from watching. The offers are left out on purpose of the
 * rows: one that sets only isOwned to false tests unknown offers.
 */
const viewer = {
  isLoggedIn: true,
  isGuest: false,
  isBlocked: false,
  isOwned: true,
  isOffersFetching: false,
  isOutsideOfAvailabilityWindow: false,
  isSeriesPage: false,
};
/**
 * An exclamation mark stands for a highlighted button. The changes are spread after the viewer, so
 * they override its values.
 */
const shown = (item: ContentMetadata, changes: Partial<Parameters<typeof buttonsFor>[1]> = {}, channel = {}) =>
  buttonsFor(item, { ...viewer, ...changes }, channel, nowMs).map((button) =>
    'isPrimary' in button ? `${button.kind}${button.isPrimary ? '!' : ''}` : button.kind,
  );

// Some rows combine conditions to pin down which one wins: being signed out and loading offers
// both come before a block, and a block comes before the offers. In the row for a film that was
// also broadcast, the second spread of film restores its type and stream but keeps the air times.
test.each<[string, ContentMetadata, object, string[]]>([
  ['only the login button to signed-out users', film, { isLoggedIn: false, isBlocked: true }, ['logIn']],
  ['a loading circle until the offers have loaded', film, { isOffersFetching: true, isBlocked: true }, ['loading']],
  ['no button for a blocked item', film, { isBlocked: true, isOwned: false, offers: [rent] }, []],
  ['no button without a stream', { type: 'other' }, {}, []],
  ['all offers, and highlights the rental', film, { isOwned: false, offers: [rent, buy] }, ['offer!', 'offer']],
  ['a single offer highlighted', film, { isOwned: false, offers: [buy] }, ['offer!']],
  ['no button if there are no offers', film, { isOwned: false, offers: [] }, []],
  [
    'a retry button instead of the play button if the offers are unknown',
    { ...film, playback_urls: [...film.playback_urls!, trailer] },
    { isOwned: false },
    ['retry', 'trailer'],
  ],
  ['a dialog if the item is not available now', film, { isOutsideOfAvailabilityWindow: true }, ['unavailable']],
  [
    'guests the play button instead of that dialog',
    film,
    { isOutsideOfAvailabilityWindow: true, isGuest: true },
    ['watch'],
  ],
  ['a button to the partner app in which the film plays', { ...film, ...elsewhere }, {}, ['partnerApp!']],
  [
    'buttons for the film and its trailer',
    { ...film, playback_urls: [...film.playback_urls!, trailer] },
    {},
    ['watch', 'trailer'],
  ],
  ['one button for a film that was also broadcast', { ...film, ...broadcast(now - 9 * hour), ...film }, {}, ['watch']],
  ['a play button for an episode', episode, { isSeriesPage: true }, ['watch']],
  ['a play button for a past programme', broadcast(now - 9 * hour), {}, ['watch']],
  ['no button for a future programme', broadcast(now + hour), {}, []],
])('the page shows %s', (_what, item, changes, buttons) => {
  expect(shown(item, changes)).toEqual(buttons);
});

// The programme has no stream of its own and began a minute ago. Its button therefore depends on
// the channel's stream, and disappears when the channel is undefined.
test('a live programme plays from its channel and shows how much of it is over', () => {
  const live = { ...broadcast(now - 60), playback_urls: [] };
  const channel = { playback_urls: [{ url: 'live' }] };
  expect(buttonsFor(live, viewer, channel, nowMs)).toEqual([{ kind: 'watch', isLive: true, hasWatchedBar: true }]);
  expect(buttonsFor(live, viewer, undefined, nowMs)).toEqual([]);
  // A live programme of another service also plays here. Only `isLTE` reserves it for that service's app.
  expect(shown({ ...live, ...elsewhere }, {}, channel)).toEqual(['watch']);
  expect(shown({ ...live, ...elsewhere, isLTE: true }, {}, channel)).toEqual(['partnerApp!']);
});
