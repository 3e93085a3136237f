import { useDispatch, useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { SCREEN } from 'src/services/navigation/screens';
import { selectActiveProfile } from 'src/store/profiles/selectors';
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
  const activeProfile = useSelector(selectActiveProfile);
  const saveToProfile = useSaveToProfile();

  const choose = ({ id }: { id: string }) => {
    const change = isAudio ? { audioLanguage: id } : { subtitleLanguage: id === 'off' ? '' : id };
    // The profile gets this language, too. If another device then changes it back, the choice no longer applies.
    const profile = activeProfile && { ...activeProfile, ...change };
    dispatch(isAudio ? setAudioLanguage(id, profile) : setSubtitlesLanguage(id, profile));
    void saveToProfile(change, (saved) =>
      dispatch(
        isAudio
          ? setAudioLanguage(saved.audioLanguage || chosen, saved)
          : setSubtitlesLanguage(saved.subtitleLanguage || 'off', saved),
      ),
    );
  };

  const languages = (menuItem?.items ?? []).map((language) => ({ ...language, LeftIcon: FlagImages[language.id] }));
  return (
    <SettingsScrollPage>
      <ChoiceList choices={languages} chosenId={chosen} onChoose={choose} />
    </SettingsScrollPage>
  );
}
