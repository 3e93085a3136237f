import { useDispatch, useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import { setVideoQuality } from 'src/store/user/actions';
import { selectVideoQuality } from 'src/store/user/selectors';
import { SettingsList } from './SettingsList';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS.VIDEO_QUALITY;

/** The most data that a video takes on a cellular network. */
export function VideoQualityPage() {
  useSettingsHeader(testIds.TITLE);
  const dispatch = useDispatch();
  const chosen = useSelector(selectVideoQuality);

  const rows = VIDEO_QUALITIES.map((quality) => ({
    id: quality.id,
    title: quality.title,
    subtitle: quality.value,
    isSelected: quality.id === chosen.id,
    onPress: () => dispatch(setVideoQuality(quality)),
    testID: testIds.GET_TESTID_BY_QUALITY(quality.id),
  }));
  return <SettingsList sections={[{ id: 'qualities', rows }]} />;
}
