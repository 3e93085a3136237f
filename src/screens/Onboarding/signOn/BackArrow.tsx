import { StyleSheet } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { BackIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { COLOR } from 'src/config/colors';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

/** Returns to the welcome screen. Not every device has a back key for that. */
export const BackArrow = ({ onPress }: { onPress: () => void }) => (
  <SvgIconButton
    Svg={BackIcon}
    fill={COLOR.WHITE}
    onPress={onPress}
    testID={APPIUM_KEYS.COMMON.BACK_BUTTON}
    label={LANGUAGE_KEYS.BACK_BUTTON}
    style={styles.arrow}
  />
);

const styles = StyleSheet.create({ arrow: { alignSelf: 'flex-start', margin: 12 } });
