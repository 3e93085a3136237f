import { ownershipOf, purchaseMade } from './ownership';

const NOW = Date.parse('2026-03-10T12:00:00Z');
const HOUR = 3_600_000;
const at = (hours: number) => new Date(NOW + hours * HOUR).toISOString();
const film = { id: 'film', vod_type: 'TVOD' };
const until = (hours: number) => ({ assetId: 'film', expires: at(hours) });
const made = (type: string, rentalDuration = '') =>
  purchaseMade({ item: film, offer: { offerId: 'o', price: 1, type, rentalDuration }, isRent: type !== 'EST' }, NOW);
const rented = made('RENTAL', '48h');
const bought = made('EST');

test.each([
  ['a subscriber’s film', { id: 'film', vod_type: 'SVOD' }, undefined, 0, true, undefined],
  ['a film nobody paid for', film, [{ assetId: 'other' }], 0, false, undefined],
  ['a film that was bought', film, [{ assetId: 'film', est: true }], 9999, true, undefined],
  ['a running rental', film, [until(1)], 0, true, at(1)],
  ['a rental that has run out', film, [until(1)], 2, false, at(1)],
  ['what was rented here, not listed yet', film, [rented], 0, true, at(48)],
  ['what was rented here, after three days', film, [rented], 72, false, at(48)],
  ['the same, still listed', film, [until(48), rented], 72, false, at(48)],
  ['what was rented here again, with the old rental listed', film, [until(-1), rented], 0, true, at(48)],
  ['what was bought here, after three days', film, [bought], 72, true, undefined],
  ['another film than the one rented here', { ...film, id: 'other' }, [rented], 0, false, undefined],
])('%s', (_case, item, purchases, hours, isOwned, expiresAt) => {
  expect(ownershipOf(item, purchases, NOW + hours * HOUR)).toMatchObject({ isOwned, expiresAt });
});
