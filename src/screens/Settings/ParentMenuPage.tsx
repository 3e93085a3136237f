import { useDispatch, useSelector } from 'react-redux';
import { ForwardIcon } from 'src/components/images/icons';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { SCREEN } from 'src/services/navigation/screens';
import type { SettingsMenuItem } from 'src/services/settings/settingsMenuItem';
import { setUserAudioDescription, setUserSelectedHOH } from 'src/store/user/actions';
import {
  selectAudioLanguage,
  selectSubtitlesLanguage,
  selectUserAudioDescription,
  selectUserSelectedHOH,
} from 'src/store/user/selectors';
import { SHARED_TEXT_KEYS as TEXTS } from 'src/translations/keys/sharedTextKeys';
import type { ScreenProps } from '../screenProps';
import {
  CONFIG_APP_AUDIO_DESCRIPTION,
  CONFIG_APP_AUDIO_HOH,
  CONFIG_APP_AUDIO_ID,
  CONFIG_APP_SUBTITLES_ID,
} from './menu/localAppSettingConfig';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSaveToProfile } from './useSaveToProfile';
import { useSettingsHeader } from './useSettingsHeader';

/** The page for the languages of audio and subtitles, and for accessible subtitles and audio description. */
export function ParentMenuPage({ navigation, route }: ScreenProps<SCREEN.PARENT_MENU_SCREEN>) {
  useSettingsHeader(APPIUM_KEYS.SETTINGS.AUDIO_AND_SUBTITLES.TITLE);
  const { bodyColor } = usePageStyleOfOwnScreen();
  const dispatch = useDispatch();
  const saveToProfile = useSaveToProfile();
  const hasClosedCaptions = useSelector(selectUserSelectedHOH);
  const hasAudioDescription = useSelector(selectUserAudioDescription);
  const languages: Record<string, string> = {
    [CONFIG_APP_AUDIO_ID]: useSelector(selectAudioLanguage),
    [CONFIG_APP_SUBTITLES_ID]: useSelector(selectSubtitlesLanguage),
  };
  const switches: Record<string, { isOn: boolean; subTitle: string; turn: (isOn: boolean) => void }> = {
    [CONFIG_APP_AUDIO_HOH]: {
      isOn: hasClosedCaptions,
      subTitle: hasClosedCaptions
        ? TEXTS.SCREEN_SETTINGS_SUBTITLES_HOH_ENABLED
        : TEXTS.SCREEN_SETTINGS_SUBTITLES_HOH_DISABLED,
      turn: (isOn) => {
        dispatch(setUserSelectedHOH(isOn));
        void saveToProfile({ closedCaptioning: isOn }, ({ closedCaptioning }) =>
          dispatch(setUserSelectedHOH(!!closedCaptioning)),
        );
      },
    },
    [CONFIG_APP_AUDIO_DESCRIPTION]: {
      isOn: hasAudioDescription,
      subTitle: hasAudioDescription
        ? TEXTS.SCREEN_SETTINGS_SUBTITLES_AUDIO_DESCRIPTION_LABEL_ENABLED
        : TEXTS.SCREEN_SETTINGS_SUBTITLES_AUDIO_DESCRIPTION_LABEL_DISABLED,
      turn: (isOn) => {
        dispatch(setUserAudioDescription(isOn));
        void saveToProfile({ audioDescription: isOn }, ({ audioDescription }) =>
          dispatch(setUserAudioDescription(!!audioDescription)),
        );
      },
    },
  };
  const openLanguages = (item: SettingsMenuItem) =>
    navigation.navigate(SCREEN.CUSTOM_SCREEN, { data: item, name: item.title });

  return (
    <SettingsScrollPage>
      {route.params?.data.action.subpages?.map((item) => {
        const aid = switches[item.id];
        const language = item.items?.find(({ id }) => id === languages[item.id]);
        return (
          <SettingsRowItem
            key={item.id}
            item={item}
            subTitle={aid ? aid.subTitle : language?.title}
            SvgRightImage={aid ? undefined : ForwardIcon}
            disabled={item.tappable === false}
            onPress={openLanguages}
            rightSwicthButton={!!aid}
            rightSwicthButtonEnabled={aid?.isOn}
            swicthPressed={(_item, isOn) => aid?.turn(isOn)}
            bodyColor={bodyColor}
          />
        );
      })}
    </SettingsScrollPage>
  );
}
