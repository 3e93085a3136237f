import { getParentalProps } from 'src/services/http/filters';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectLanguage, selectUserCountryCode } from 'src/store/user/selectors';

/** Returns the filters that every list needs for the current user. */
export function viewerFilters(state: StoreState): string[] {
  const profile = selectActiveProfile(state);
  return [
    `country[${selectUserCountryCode(state)}]`,
    `language[${selectLanguage(state)}]`,
    ...(profile?.id ? [`profileId[${profile.id}]`] : []),
    ...getParentalProps(profile),
  ];
}
