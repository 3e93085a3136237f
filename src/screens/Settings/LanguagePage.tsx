import { useDispatch, useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { SCREEN } from 'src/services/navigation/screens';
import { getUserConsents, setAppLanguage } from 'src/store/user/actions';
import { selectIfLogoutRequestPending, selectIfUserIsGuest, selectLanguage } from 'src/store/user/selectors';
import type { ScreenProps } from '../screenProps';
import { ChoiceList } from './ChoiceList';
import { FlagImages } from './FlagImages';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSaveToProfile } from './useSaveToProfile';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.LANGUAGE;

export function LanguagePage({ route }: ScreenProps<SCREEN.LANGUAGE>) {
  useSettingsHeader(testIds.TITLE);
  const dispatch = useDispatch();
  const language = useSelector(selectLanguage);
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  const isGuest = useSelector(selectIfUserIsGuest);
  const saveToProfile = useSaveToProfile();

  const show = (id: string) => {
    dispatch(setAppLanguage(id));
    // The texts of the consents come from the back end, in the language of the request, so they are loaded again.
    // Guests have no consents.
    if (!isGuest) dispatch(getUserConsents());
  };
  const choose = ({ id }: { id: string }) => {
    if (isLoggingOut) return;
    show(id);
    void saveToProfile({ appLanguage: id }, ({ appLanguage }) => show(appLanguage || language));
  };

  const languages = (route.params?.data.items ?? []).map(({ id, title }) => ({
    id,
    title,
    LeftIcon: FlagImages[id],
    testID: testIds.GET_TESTID_BY_LANGUAGE(id),
  }));
  return (
    <SettingsScrollPage>
      <ChoiceList choices={languages} chosenId={language} onChoose={choose} />
    </SettingsScrollPage>
  );
}
