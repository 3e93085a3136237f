import { outcomeOf } from './payment';

const SENT = Date.parse('2026-03-10T12:00:00Z');
const HOUR = 3_600_000;
const rental = { viewer: 'anna', assetId: 'film', isRent: true, sentMs: SENT, attributes: {} };
const purchase = { ...rental, isRent: false };
const until = (hours: number) => [{ assetId: 'film', expires: new Date(SENT + hours * HOUR).toISOString() }];
const owned = [{ assetId: 'film', est: true }];
const [soon, late] = [SENT + 60_000, SENT + HOUR];

test.each([
  ['a rental that is listed', rental, until(48), true, soon, 'paid'],
  ['a rental that has ended since then', rental, until(48), true, SENT + 72 * HOUR, 'paid'],
  ['a second rental, of which only the first is listed', rental, until(-1), true, soon, 'pending'],
  ['a purchase that is listed', purchase, owned, true, soon, 'paid'],
  ['a purchase of a rented film, of which only the rental is listed', purchase, until(48), true, soon, 'pending'],
  ['a rental that is not listed after an hour', rental, [], true, late, 'failed'],
  ['a rental after an hour without a new list', rental, [], false, late, 'pending'],
] as const)(
  'the outcome without a response is known for %s',
  (_case, payment, purchases, isListCurrent, nowMs, outcome) => {
    expect(outcomeOf(payment, { purchases, isListCurrent, nowMs })).toBe(outcome);
  },
);
