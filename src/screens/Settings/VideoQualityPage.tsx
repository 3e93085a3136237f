import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { whiteTransparent } from 'src/config/colors';
import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import type { SCREEN } from 'src/services/navigation/screens';
import { setVideoQuality } from 'src/store/user/actions';
import { selectVideoQuality } from 'src/store/user/selectors';
import type { ScreenProps } from '../screenProps';
import { ChoiceList } from './ChoiceList';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.VIDEO_QUALITY;

/** The page to limit how much data videos use on a cellular network. */
export function VideoQualityPage({ route }: ScreenProps<SCREEN.VIDEO_QUALITY_SETTINGS>) {
  useSettingsHeader(testIds.TITLE);
  const dispatch = useDispatch();
  const chosen = useSelector(selectVideoQuality);

  const choose = ({ id }: { id: string }) => {
    const quality = VIDEO_QUALITIES.find((one) => one.id === id);
    if (quality) dispatch(setVideoQuality(quality));
  };
  const qualities = (route.params?.data.items ?? []).map(({ id, title, value }) => ({
    id,
    title,
    subTitle: value,
    testID: testIds.GET_TESTID_BY_QUALITY(id),
  }));
  return (
    <SettingsScrollPage>
      <ChoiceList choices={qualities} chosenId={chosen.id} onChoose={choose} />
      <StyledText category="body2" style={styles.explanation}>
        <LocalizedText textKey="VIDEO_QUALITY_DESCRIPTION_TEXT" />
      </StyledText>
    </SettingsScrollPage>
  );
}

const styles = StyleSheet.create({
  explanation: { marginTop: 8, paddingHorizontal: 16, lineHeight: 20, color: whiteTransparent(0.7) },
});
