/** Which rows the settings menu has, by who looks at it. */
import { PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE } from 'src/config/settingsTextKeys';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import { getAgeRating, KIDS_AGE_RATINGS } from 'src/services/profiles/ageRatings';
import type { Profile } from 'src/services/profiles/profileTypes';

export type MenuEntry =
  'language' | 'ageRating' | 'videoQuality' | 'about' | 'developer' | 'consents' | 'support' | 'login' | 'logout';

export interface MenuViewer {
  isSignedIn: boolean;
  isKid: boolean;
  hasDeveloperOptions: boolean;
  hasSupport: boolean;
}

interface MenuSection {
  id: string;
  title?: string;
  entries: MenuEntry[];
}

export function settingsMenu({ isSignedIn, isKid, hasDeveloperOptions, hasSupport }: MenuViewer): MenuSection[] {
  const developer: MenuEntry[] = hasDeveloperOptions ? ['developer'] : [];
  if (!isSignedIn) return [{ id: 'guest', entries: ['language', 'about', ...developer, 'login'] }];

  const profile: MenuSection = {
    id: 'profile_settings',
    title: 'SETTINGS_PROFILE_SECTION_TITLE',
    entries: ['language', 'ageRating'],
  };
  if (isKid) return [profile];
  const support: MenuEntry[] = hasSupport ? ['support'] : [];
  return [
    profile,
    {
      id: 'account_settings',
      title: 'SETTINGS_ACCOUNT_SECTION_TITLE',
      entries: ['videoQuality', 'about', ...developer, 'consents', ...support, 'logout'],
    },
  ];
}

/** The texts of the age limit in force. A profile without one of its own has that of its country. */
export function ageLimitTexts(profile: Profile | undefined, countryCode: string): { title: string; subtitle?: string } {
  const level = profile?.parentalLevel;
  if (profile?.kids && typeof level === 'number') {
    return {
      title: KIDS_AGE_RATINGS[level]?.text ?? PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE,
      subtitle: 'PROFILE_AGE_RATING_LIMIT_KIDS_SETTINGS_DESCRIPTION',
    };
  }
  const rating = getAgeRating(profile && ageLimitOf(profile, countryCode));
  return { title: 'SETTINGS_PROFILE_AGE_RATING_LIMIT', subtitle: rating?.text };
}
