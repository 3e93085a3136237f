import type { Ref } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { getTheDayName } from 'src/services/time/formatDate';
import { DownIcon } from '../guideIcons';

interface DatePickerEPGProps {
  ref?: Ref<View>;
  pageStyle: PageStyling;
  selectedDate: Date;
  setIsDatePickerVisible: (isVisible: boolean) => void;
}

/** Shows the day of the guide. A press opens the list of days. */
export function DatePickerEPG({ ref, pageStyle, selectedDate, setIsDatePickerVisible }: DatePickerEPGProps) {
  return (
    <Pressable
      ref={ref}
      role="button"
      testID={APPIUM_KEYS.EPG.DATE_PICKER}
      onPress={() => setIsDatePickerVisible(true)}
      style={[styles.button, { backgroundColor: pageStyle.backgroundColor }]}
    >
      <StyledText numberOfLines={2} style={styles.day}>
        {getTheDayName(selectedDate).replace(', ', ',\n')}
      </StyledText>
      <DownIcon stroke={COLOR.WHITE} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 16 },
  day: {
    flexShrink: 1,
    fontFamily: Fonts.main.bold,
    color: COLOR.WHITE,
    fontSize: 12,
    lineHeight: 15.6,
    paddingRight: 8,
  },
});
