import { restrictionOf } from './restriction';

const AGE = 'PROFILE_BLOCK_PROGRAM_DETAIL_PAGE_HINT';
const BLACKOUT = 'BLACKOUT_PROGRAM_DETAIL_PAGE_HINT';
const forAdults = { parental_rating: 15 };

test.each<[string, object, object, boolean, boolean, string | undefined, boolean?]>([
  ['nothing if the rating is within the limit', { parental_rating: '12' }, {}, false, false, undefined],
  ['the rating of the opened item', forAdults, {}, false, true, AGE],
  ['the same on a tablet', forAdults, {}, true, true, AGE],
  ['an episode’s rating', {}, forAdults, false, true, AGE],
  ['an episode’s rating on a tablet, but only by a hint', {}, forAdults, true, false, AGE],
  ['the rating of an episode for sale on a tablet', {}, forAdults, true, true, AGE, true],
  ['a blackout, which has priority over the age limit', forAdults, { blackedOut: true }, true, true, BLACKOUT],
])('the page is restricted by %s', (_name, routeItem, displayedItem, isTablet, isBlocked, hint, isForSale = false) => {
  const request = { routeItem, displayedItem, ageLimit: 12, isTablet, isForSale };
  expect(restrictionOf(request)).toEqual({ isBlocked, hint });
});
