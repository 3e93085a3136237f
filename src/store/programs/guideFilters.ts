import { getParentalProps } from 'src/services/http/filters';
import { selectActiveProfile } from '../profiles/selectors';
import type { StoreState } from '../state';
import { selectLanguage, selectUserCountryCode, selectUserEntitlementTag } from '../user/selectors';

/** What every request for programmes says of the viewer. */
export const selectGuideFilters = (state: StoreState) => [
  `country[${selectUserCountryCode(state)}]`,
  `language[${selectLanguage(state)}]`,
  ...getParentalProps(selectActiveProfile(state)),
];

/** Viewers with the same text get the same programmes. */
export const selectGuideAudience = (state: StoreState) =>
  [...selectGuideFilters(state), selectUserEntitlementTag(state)].join(' ');
