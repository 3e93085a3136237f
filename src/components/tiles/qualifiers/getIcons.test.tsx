import { getParentalRatingIcon } from 'src/components/images/getParentalRatingIcon';
import { catchupIcon, tvodIcon } from 'src/components/images/icons';
import { getIcons, IconsLocation } from './getIcons';

const { DETAIL_PAGE, STRIPE_COLLECTION, PLAYER } = IconsLocation;
const catchup = { catchup: true, air_time_end: Date.now() / 1000 };

test('each place shows its own icons, in their order', () => {
  const rated = { ...catchup, parental_rating: 0 };
  expect(getIcons(DETAIL_PAGE, rated)).toEqual([getParentalRatingIcon(0), catchupIcon]);
  expect(getIcons(DETAIL_PAGE, { parental_rating: 21 })).toEqual([]);
  expect(getIcons(STRIPE_COLLECTION, rated, undefined, true)).toEqual([catchupIcon, tvodIcon]);
  expect(getIcons(STRIPE_COLLECTION, {}, undefined, false, true)).toEqual([catchupIcon]);
  expect(getIcons(PLAYER, rated)).toEqual([]);
  expect(getIcons(DETAIL_PAGE, undefined)).toEqual([]);
});
