import { type RefObject, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, type View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { CheckIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { blackTransparent, COLOR, whiteTransparent } from 'src/config/colors';
import { moveReaderFocus, option } from 'src/platform/accessibility';
import { isTablet } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { getTheDayName } from 'src/services/time/formatDate';
import { getTheDayNameTestIds } from '../model/guideDays';

const ROW_HEIGHT = 48;

interface DatePickerEpgModalProps {
  /** The button that opens the list. It gets the focus of a screen reader when the list closes. */
  opener: RefObject<View | null>;
  isDatePickerVisible: boolean;
  setIsDatePickerVisible: (isVisible: boolean) => void;
  dates: readonly Date[];
  selectedDate: Date;
  setSelectedDate: (date: Date) => void;
}

export function DatePickerEpgModal(props: DatePickerEpgModalProps) {
  const { opener, isDatePickerVisible, setIsDatePickerVisible, dates, selectedDate, setSelectedDate } = props;
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<ScrollView>(null);
  const close = () => {
    setIsDatePickerVisible(false);
    moveReaderFocus(opener.current);
  };
  // It is enough to compare the day of the month: the list covers only 15 days, so no such number occurs twice.
  const selectedRow = dates.findIndex((date) => date.getDate() === selectedDate.getDate());

  return (
    <DialogWindow
      aria-label={useTranslate()('MODULE_MAIN_MENU_EPG')}
      visible={isDatePickerVisible}
      onRequestClose={close}
    >
      <Pressable accessible={false} tabIndex={-1} style={styles.backdrop} onPress={close}>
        <ScrollView
          ref={list}
          style={[styles.panel, { maxHeight: height / 2 }]}
          contentContainerStyle={{ paddingBottom: bottom }}
          onLayout={({ nativeEvent: { layout } }) => {
            if (selectedRow < 0) return;
            list.current?.scrollTo({ y: (selectedRow + 0.5) * ROW_HEIGHT - layout.height / 2, animated: true });
          }}
        >
          {dates.map((date, row) => (
            <Pressable
              key={date.getTime()}
              {...option(row === selectedRow)}
              testID={`${APPIUM_KEYS.EPG.DATE_PICKER_DAY}${getTheDayNameTestIds(date)}`}
              style={[styles.row, row === selectedRow && styles.selected]}
              onPress={() => {
                setSelectedDate(date);
                close();
              }}
            >
              <StyledText style={styles.day}>{getTheDayName(date)}</StyledText>
              {row === selectedRow && <CheckIcon fill={COLOR.WHITE} />}
            </Pressable>
          ))}
        </ScrollView>
      </Pressable>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', backgroundColor: blackTransparent(0.5) },
  panel: { width: isTablet ? 480 : '100%', flexGrow: 0, borderRadius: 4, backgroundColor: COLOR.CYAN_BLUE },
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  selected: { backgroundColor: whiteTransparent(0.15) },
  day: { flex: 1, fontFamily: Fonts.main.regular, color: COLOR.WHITE },
});
