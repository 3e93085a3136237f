import { createPurchase, ownershipOf } from './ownership';

const NOW = Date.parse('2026-03-10T12:00:00Z');
const HOUR = 3_600_000;
const at = (hours: number) => new Date(NOW + hours * HOUR).toISOString();
const film = { id: 'film', vod_type: 'TVOD' };
const until = (hours: number) => ({ assetId: 'film', expires: at(hours) });
const made = (type: string, rentalDuration = '') =>
  createPurchase({ item: film, offer: { offerId: 'o', price: 1, type, rentalDuration }, isRent: type !== 'EST' }, NOW);
const rented = made('RENTAL', '48h');
const bought = made('EST');

test.each([
  ['a film of the subscription', { id: 'film', vod_type: 'SVOD' }, undefined, 0, true, undefined],
  ['a film without a purchase', film, [{ assetId: 'other' }], 0, false, undefined],
  ['a film that was bought', film, [{ assetId: 'film', est: true }], 9999, true, undefined],
  ['a running rental', film, [until(1)], 0, true, at(1)],
  ['a rental that has ended', film, [until(1)], 2, false, at(1)],
  ['a rental on this device that the back end does not list yet', film, [rented], 0, true, at(48)],
  ['a rental on this device, three days later', film, [rented], 72, false, at(48)],
  ['the same rental while the back end still lists it', film, [until(48), rented], 72, false, at(48)],
  ['a second rental on this device while the old one is listed', film, [until(-1), rented], 0, true, at(48)],
  ['a purchase on this device, three days later', film, [bought], 72, true, undefined],
  ['another film than the rented one', { ...film, id: 'other' }, [rented], 0, false, undefined],
])('it is known whether the user can watch %s', (_case, item, purchases, hours, isOwned, expiresAt) => {
  expect(ownershipOf(item, purchases, NOW + hours * HOUR)).toMatchObject({ isOwned, expiresAt });
});
