import { useDispatch, useSelector } from 'react-redux';
import { FlagImages } from 'src/components/images/FlagImages';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { LANGUAGES } from 'src/services/locale/localeConstants';
import { getUserConsents, setAppLanguage } from 'src/store/user/actions';
import { selectIfLogoutRequestPending, selectLanguage } from 'src/store/user/selectors';
import { SettingsList } from './SettingsList';
import { useSaveToProfile } from './useSaveToProfile';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.LANGUAGE;

export function LanguagePage() {
  useSettingsHeader(testIds.TITLE);
  const dispatch = useDispatch();
  const language = useSelector(selectLanguage);
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  const saveToProfile = useSaveToProfile();

  const choose = (id: string) => {
    if (isLoggingOut) return;
    dispatch(setAppLanguage(id));
    // The back end writes their texts in the language asked for.
    dispatch(getUserConsents());
    saveToProfile({ appLanguage: id });
  };

  const rows = LANGUAGES.map(({ id, title }) => ({
    id,
    title,
    LeftIcon: FlagImages[id],
    isSelected: id === language,
    onPress: () => choose(id),
    testID: testIds.GET_TESTID_BY_LANGUAGE(id),
  }));
  return <SettingsList sections={[{ id: 'languages', rows }]} />;
}
