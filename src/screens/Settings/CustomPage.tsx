import { useDispatch, useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { SCREEN } from 'src/services/navigation/screens';
import { setAudioLanguage, setSubtitlesLanguage } from 'src/store/user/actions';
import { selectAudioLanguage, selectSubtitlesLanguage } from 'src/store/user/selectors';
import type { ScreenProps } from '../screenProps';
import { ChoiceList } from './ChoiceList';
import { FlagImages } from './FlagImages';
import { CONFIG_APP_AUDIO_ID } from './menu/localAppSettingConfig';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSaveToProfile } from './useSaveToProfile';
import { useSettingsHeader } from './useSettingsHeader';

const { AUDIO, SUBTITLE } = APPIUM_KEYS.SETTINGS.AUDIO_AND_SUBTITLES;

/** The page to choose an audio language or a subtitle language. */
export function CustomPage({ route }: ScreenProps<SCREEN.CUSTOM_SCREEN>) {
  const menuItem = route.params?.data;
  const isAudio = menuItem?.id === CONFIG_APP_AUDIO_ID;
  useSettingsHeader(isAudio ? AUDIO.TITLE : SUBTITLE.TITLE);
  const dispatch = useDispatch();
  const chosen = useSelector(isAudio ? selectAudioLanguage : selectSubtitlesLanguage);
  const saveToProfile = useSaveToProfile();

  const choose = ({ id }: { id: string }) => {
    dispatch(isAudio ? setAudioLanguage(id) : setSubtitlesLanguage(id));
    void saveToProfile(
      isAudio ? { audioLanguage: id } : { subtitleLanguage: id === 'off' ? '' : id },
      ({ audioLanguage, subtitleLanguage }) =>
        dispatch(isAudio ? setAudioLanguage(audioLanguage || chosen) : setSubtitlesLanguage(subtitleLanguage || 'off')),
    );
  };

  const languages = (menuItem?.items ?? []).map((language) => ({ ...language, LeftIcon: FlagImages[language.id] }));
  return (
    <SettingsScrollPage>
      <ChoiceList choices={languages} chosenId={chosen} onChoose={choose} />
    </SettingsScrollPage>
  );
}
