import { ageLimitOf, ageRatingOf } from './ageLimit';

test.each([
  [undefined, 'no', 99],
  [{}, 'no', 99],
  [{ parentalLevel: null }, 'no', 99],
  [{ parentalLevel: 0 }, 'no', 0],
  [{ parentalLevel: 12 }, 'se', 12],
  [{ parentalLevel: -1 }, 'no', 16],
  [{ parentalLevel: -1 }, 'SE', 18],
  [{ parentalLevel: -1 }, undefined, 99],
])('profile %j in %s may watch up to %i', (profile, country, limit) => {
  expect(ageLimitOf(profile, country)).toBe(limit);
});

test.each([
  [{ parental_rating: 15 }, 15],
  [{ parental_rating: '12' }, 12],
  [{ parental_rating: 99 }, 18],
  [{ parental_rating: 'all' }, 0],
  [{}, 0],
])('%j is for viewers from %i', (item, age) => {
  expect(ageRatingOf(item)).toBe(age);
});
