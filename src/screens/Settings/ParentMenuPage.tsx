import { useDispatch, useSelector } from 'react-redux';
import { AUDIO_LANGUAGES, SUBTITLE_LANGUAGES } from 'src/components/languages/trackLanguages';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { SCREEN } from 'src/services/navigation/screens';
import { setUserAudioDescription, setUserSelectedHOH } from 'src/store/user/actions';
import {
  selectAudioLanguage,
  selectSubtitlesLanguage,
  selectUserAudioDescription,
  selectUserSelectedHOH,
} from 'src/store/user/selectors';
import type { ScreenProps } from '../screenProps';
import type { TrackKind } from './CustomPage';
import { SettingsList } from './SettingsList';
import { useSaveToProfile } from './useSaveToProfile';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.AUDIO_AND_SUBTITLES;

/** The languages and aids that a video starts with. */
export function ParentMenuPage({ navigation }: ScreenProps<SCREEN.PARENT_MENU_SCREEN>) {
  useSettingsHeader(testIds.TITLE);
  const dispatch = useDispatch();
  const audioLanguage = useSelector(selectAudioLanguage);
  const subtitleLanguage = useSelector(selectSubtitlesLanguage);
  const hasClosedCaptions = useSelector(selectUserSelectedHOH);
  const hasAudioDescription = useSelector(selectUserAudioDescription);
  const saveToProfile = useSaveToProfile();

  const choice = (kind: TrackKind, title: string, subtitle: string | undefined, testID: string) => ({
    id: kind,
    title,
    subtitle,
    testID,
    opensPage: true,
    onPress: () => navigation.navigate(SCREEN.CUSTOM_SCREEN, { kind, name: title }),
  });
  const rows = [
    choice(
      'audio',
      'SCREEN_SETTINGS_AUDIO_LANGUAGE',
      AUDIO_LANGUAGES.find(({ id }) => id === audioLanguage)?.title,
      testIds.AUDIO.MENU_ITEM,
    ),
    choice(
      'subtitles',
      'SCREEN_SETTINGS_SUBTITLES_LANGUAGE',
      SUBTITLE_LANGUAGES.find(({ id }) => id === subtitleLanguage)?.title,
      testIds.SUBTITLE.MENU_ITEM,
    ),
    {
      id: 'closedCaptions',
      title: 'SCREEN_SETTINGS_SUBTITLES_HOH',
      isOn: hasClosedCaptions,
      onSwitch: (isOn: boolean) => {
        dispatch(setUserSelectedHOH(isOn));
        saveToProfile({ closedCaptioning: isOn });
      },
    },
    {
      id: 'audioDescription',
      title: 'SCREEN_SETTINGS_SUBTITLES_AUDIO_DESCRIPTION',
      isOn: hasAudioDescription,
      onSwitch: (isOn: boolean) => {
        dispatch(setUserAudioDescription(isOn));
        saveToProfile({ audioDescription: isOn });
      },
    },
  ];
  return <SettingsList sections={[{ id: 'tracks', rows }]} />;
}
