import { getParentalProps } from 'src/services/http/filters';
import { selectActiveProfile } from '../profiles/selectors';
import type { StoreState } from '../state';
import { selectLanguage, selectUserCountryCode, selectUserEntitlementTag } from '../user/selectors';

/** The filters that describe the viewer in every request for programmes. */
export const selectGuideFilters = (state: StoreState) => [
  `country[${selectUserCountryCode(state)}]`,
  `language[${selectLanguage(state)}]`,
  ...getParentalProps(selectActiveProfile(state)),
];

/** Describes the viewer as a text. Viewers with the same text get the same programmes. */
export const selectGuideAudience = (state: StoreState) =>
  [...selectGuideFilters(state), selectUserEntitlementTag(state)].join(' ');
