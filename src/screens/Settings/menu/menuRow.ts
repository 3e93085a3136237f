import type { Icon } from 'src/components/images/createIcon';
import { ReceiverIcon, SettingsIcon } from 'src/components/images/icons';
import { EnvTitle } from 'src/environments/env';
import { SettingsMenuActionType as ActionType } from 'src/environments/settingsMenuActionType';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import { getAgeRating } from 'src/services/profiles/ageRatings';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { SettingsMenuItem } from 'src/services/settings/settingsMenuItem';
import { getKidItem } from './localAppSettingConfig';

/** What the menu needs to know about its user. */
export interface MenuViewer {
  isGuest: boolean;
  hasSession: boolean;
  hasDeveloperOptions: boolean;
  hasPreview: boolean;
  environment: string;
  language: string;
  videoQualityId: string;
  profile?: Profile;
  countryCode: string;
}

interface MenuRow {
  item: SettingsMenuItem;
  subTitle?: string;
  LeftIcon?: Icon;
  /** A press opens another page, so the row has an arrow. */
  opensPage?: boolean;
  disabled?: boolean;
}

/** Returns what a row of the menu looks like for this user, or undefined if the user doesn't see it. */
export function menuRow(item: SettingsMenuItem, viewer: MenuViewer): MenuRow | undefined {
  const isSignedIn = viewer.hasSession && !viewer.isGuest;
  const page: MenuRow = { item, opensPage: true };
  switch (item.action.type) {
    case ActionType.LOGIN:
      return isSignedIn ? undefined : { item };
    case ActionType.LOGOUT:
      return isSignedIn ? { item } : undefined;
    case ActionType.LANGUAGES:
      return { ...page, subTitle: item.items?.find(({ id }) => id === viewer.language)?.title };
    case ActionType.VIDEO_QUALITY: {
      if (viewer.isGuest) return undefined;
      const chosen = item.items?.find(({ id }) => id === viewer.videoQualityId) ?? item.items?.[0];
      return { ...page, subTitle: chosen?.title, LeftIcon: ReceiverIcon };
    }
    case ActionType.SUPPORT:
      return viewer.isGuest ? undefined : page;
    case ActionType.DEV_MODE:
      return viewer.hasDeveloperOptions
        ? { ...page, subTitle: previewLine(viewer), LeftIcon: SettingsIcon }
        : undefined;
    case ActionType.AGE_RATING_LIMIT:
      return viewer.isGuest ? undefined : ageLimitRow(item, viewer);
    default:
      return page;
  }
}

/**
 * Shows the age limit. For a kids profile, the row can't be pressed, because that limit is changed where the profile is
 * edited.
 */
function ageLimitRow(item: SettingsMenuItem, { profile, countryCode }: MenuViewer): MenuRow {
  const hasOwnLevel = typeof profile?.parentalLevel === 'number';
  const level = hasOwnLevel ? ageLimitOf(profile, countryCode) : undefined;
  if (profile?.kids && level !== undefined) {
    return { item: getKidItem(level), subTitle: 'PROFILE_AGE_RATING_LIMIT_KIDS_SETTINGS_DESCRIPTION', disabled: true };
  }
  return { item, subTitle: getAgeRating(level)?.text, opensPage: true };
}

const titlesByEnvironment: Readonly<Record<string, string | undefined>> = EnvTitle;

function previewLine({ hasPreview, environment }: MenuViewer): string {
  const title = titlesByEnvironment[environment] ?? environment;
  return `  Preview: ${hasPreview ? 'ON' : 'OFF'} \n  Environment ${title}`;
}
