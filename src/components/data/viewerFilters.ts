import { getParentalProps } from 'src/services/http/filters';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectLanguage, selectUserCountryCode } from 'src/store/user/selectors';

/** What every list is filtered by for this viewer. */
export function viewerFilters(state: StoreState): string[] {
  const profile = selectActiveProfile(state);
  return [
    `country[${selectUserCountryCode(state)}]`,
    `language[${selectLanguage(state)}]`,
    ...(profile?.id ? [`profileId[${profile.id}]`] : []),
    ...getParentalProps(profile),
  ];
}
