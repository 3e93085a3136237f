import { useDispatch, useSelector } from 'react-redux';
import { FlagImages } from 'src/components/images/FlagImages';
import { AUDIO_LANGUAGES, SUBTITLE_LANGUAGES } from 'src/components/languages/trackLanguages';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { SCREEN } from 'src/services/navigation/screens';
import { setAudioLanguage, setSubtitlesLanguage } from 'src/store/user/actions';
import { selectAudioLanguage, selectSubtitlesLanguage } from 'src/store/user/selectors';
import type { ScreenProps } from '../screenProps';
import { SettingsList } from './SettingsList';
import { useSaveToProfile } from './useSaveToProfile';
import { useSettingsHeader } from './useSettingsHeader';

const { AUDIO, SUBTITLE } = APPIUM_KEYS.SETTINGS.AUDIO_AND_SUBTITLES;

export type TrackKind = 'audio' | 'subtitles';

/** The choice of an audio language, or of a subtitle language. */
export function CustomPage({ route }: ScreenProps<SCREEN.CUSTOM_SCREEN>) {
  const isAudio = route.params.kind === 'audio';
  useSettingsHeader(isAudio ? AUDIO.TITLE : SUBTITLE.TITLE);
  const dispatch = useDispatch();
  const chosen = useSelector(isAudio ? selectAudioLanguage : selectSubtitlesLanguage);
  const saveToProfile = useSaveToProfile();

  const choose = (id: string) => {
    dispatch(isAudio ? setAudioLanguage(id) : setSubtitlesLanguage(id));
    saveToProfile(isAudio ? { audioLanguage: id } : { subtitleLanguage: id === 'off' ? '' : id });
  };

  const rows = (isAudio ? AUDIO_LANGUAGES : SUBTITLE_LANGUAGES).map(({ id, title, testID }) => ({
    id,
    title,
    testID,
    LeftIcon: FlagImages[id],
    isSelected: id === chosen,
    onPress: () => choose(id),
  }));
  return <SettingsList sections={[{ id: 'languages', rows }]} />;
}
