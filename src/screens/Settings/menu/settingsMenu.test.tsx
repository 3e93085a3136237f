import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import type { Profile } from 'src/services/profiles/profileTypes';
import { localAppSettingConfig } from './localAppSettingConfig';
import { lookOf, type MenuViewer } from './menuRow';
import { settingsMenuOf } from './useSettingsDataSource';

const customerService = {
  id: 'help',
  title: 'Help',
  action: { type: SettingsMenuActionType.PARENT_MENU, subpages: [] },
};
const viewer: MenuViewer = {
  isGuest: false,
  isSignedIn: true,
  hasDeveloperOptions: false,
  hasPreview: false,
  environment: 'PROD',
  language: 'no',
  videoQualityId: '9',
  countryCode: 'no',
};

/** Returns the action types of the visible rows, as one text for each section. */
function visibleActions(changes: Partial<MenuViewer>, isKid = false) {
  const shownBy = { ...viewer, ...changes };
  const entries = settingsMenuOf({ isGuest: shownBy.isGuest, isKid, customerService });
  const sections = entries.map((entry) => ('action' in entry ? [entry] : entry.items));
  return sections.map((items) =>
    items
      .filter((item) => lookOf(item, shownBy))
      .map(({ action }) => action.type)
      .join(' '),
  );
}

test('guests, adults, developers and children have different menus', () => {
  expect(visibleActions({ isGuest: true, isSignedIn: false }).filter(Boolean)).toEqual(['languages', 'about', 'login']);
  expect(visibleActions({})).toEqual(['languages age_rating_limit', 'video_quality about consents support logout']);
  expect(visibleActions({ hasDeveloperOptions: true })[1]).toBe('video_quality about dev_mode consents support logout');
  expect(visibleActions({}, true)).toEqual(['languages age_rating_limit', '']);
});

test.each<[Partial<Profile> | undefined, string, string | undefined, boolean]>([
  [{ parentalLevel: -1 }, 'no', 'PROFILE_AGE_RATING_LIMIT_16_TEXT', false],
  [{ parentalLevel: -1 }, 'se', 'PROFILE_AGE_RATING_LIMIT_18_TEXT', false],
  [undefined, 'no', 'PROFILE_AGE_RATING_LIMIT_0_TEXT', false],
  [{ parentalLevel: 7, kids: true }, 'no', 'PROFILE_AGE_RATING_LIMIT_KIDS_SETTINGS_DESCRIPTION', true],
])('the age limit of the profile %j in %s reads %s', (profile, countryCode, subTitle, isReadOnly) => {
  const row = localAppSettingConfig.find(({ action }) => action.type === SettingsMenuActionType.AGE_RATING_LIMIT)!;
  const look = lookOf(row, { ...viewer, countryCode, profile: profile as Profile });
  expect(look?.subTitle).toBe(subTitle);
  expect(!!look?.disabled).toBe(isReadOnly);
});
