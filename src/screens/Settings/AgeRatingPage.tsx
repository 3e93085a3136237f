import { useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectUserCountryCode } from 'src/store/user/selectors';
import { SettingsList } from './SettingsList';
import { ageLimitTexts } from './settingsMenu';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.AGE_RATING;

/** The age limit in force. It is changed where the profile is edited. */
export function AgeRatingPage() {
  useSettingsHeader(testIds.TITLE);
  const profile = useSelector(selectActiveProfile);
  const limit = ageLimitTexts(profile, useSelector(selectUserCountryCode));
  return <SettingsList sections={[{ id: 'limit', rows: [{ id: 'limit', ...limit }] }]} />;
}
