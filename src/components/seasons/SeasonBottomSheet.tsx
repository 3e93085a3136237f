import {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  BottomSheetFlatList,
  type BottomSheetHandleProps,
  BottomSheetModal,
} from '@gorhom/bottom-sheet';
import { useCallback, useMemo, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackHandler } from 'src/components/header/useBackHandler';
import { CheckIcon, ExpandIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR, lightGrey } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { heightPercentageToDP, screenHeight } from 'src/platform/screen/scaling';
import { noSeasonName, type SeasonEntry } from 'src/services/content/seasons';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SeasonSheetHandle } from './SeasonSheetHandle';
import { type SeasonPickerProps, seasonLabel, seasonsHeading } from './seasonLabel';
import { seasonSheetGeometry } from './seasonSheetGeometry';

const heightItemRow = heightPercentageToDP(48);
const listPadding = heightPercentageToDP(24);
/** Long enough to see what was chosen. */
const CLOSE_AFTER_MS = 100;

/** The season picker of phones: a button with the season's name, which opens a sheet with all of them. */
export function SeasonBottomSheet({
  list,
  selected,
  onSelect,
  testID,
  pageStyle,
}: SeasonPickerProps & { pageStyle: PageStyling }) {
  const translate = useTranslate();
  const sheet = useRef<BottomSheetModal>(null);
  const [isOpen, setIsOpen] = useState(false);
  const { bottom: bottomInset } = useSafeAreaInsets();
  const { bodyColor, foregroundColor } = pageStyle;
  const selectedIndex = list.findIndex(({ season_no }) => season_no === selected);
  const season = list[selectedIndex];
  const { snapPoints, isFullScreen, openAt, firstRow } = useMemo(
    () =>
      seasonSheetGeometry({
        screenHeight,
        bottomInset,
        rowHeight: heightItemRow,
        rowCount: list.length,
        selectedIndex,
        listPadding,
      }),
    [bottomInset, list.length, selectedIndex],
  );

  const close = useCallback(() => sheet.current?.dismiss(), []);
  useBackHandler(
    useCallback(() => {
      if (isOpen) close();
      return isOpen;
    }, [isOpen, close]),
  );
  const renderHandle = useCallback(
    ({ animatedIndex }: BottomSheetHandleProps) => (
      <SeasonSheetHandle animatedIndex={animatedIndex} onClosePress={close} />
    ),
    [close],
  );

  const select = (season_no: number) => {
    onSelect(season_no);
    setTimeout(close, CLOSE_AFTER_MS);
  };
  const open = () => {
    setIsOpen(true);
    sheet.current?.present();
  };
  const label = !season ? seasonsHeading(list) : season.title === noSeasonName ? seasonLabel(season) : season.title;

  return (
    <View style={styles.container} testID={testID}>
      <Pressable role="button" onPress={open} style={styles.button}>
        <StyledText style={[styles.buttonText, { color: bodyColor }]}>{translate(label)}</StyledText>
        <ExpandIcon fill={bodyColor} />
      </Pressable>
      <BottomSheetModal
        ref={sheet}
        snapPoints={snapPoints}
        index={openAt}
        enableDynamicSizing={false}
        enablePanDownToClose
        handleComponent={isFullScreen ? renderHandle : null}
        backdropComponent={ModalBackdrop}
        backgroundStyle={styles.sheet}
        onDismiss={() => setIsOpen(false)}
      >
        <BottomSheetFlatList
          data={list}
          bounces={false}
          keyExtractor={({ title }: SeasonEntry) => title}
          getItemLayout={(_: unknown, index: number) => ({
            index,
            length: heightItemRow,
            offset: index * heightItemRow,
          })}
          initialScrollIndex={firstRow}
          initialNumToRender={list.length}
          style={{ backgroundColor: foregroundColor }}
          contentContainerStyle={{ paddingBottom: Math.max(bottomInset, listPadding) }}
          renderItem={({ item }: { item: SeasonEntry }) => (
            <Pressable
              role="option"
              aria-selected={item === season}
              testID={`${APPIUM_KEYS.DETAIL.SEASON_BUTTON}${item.title}`}
              onPress={() => select(item.season_no)}
              style={[styles.row, item === season && styles.selectedRow]}
            >
              <StyledText
                category="body1"
                style={[styles.rowText, { color: bodyColor }, item === season && styles.selectedText]}
              >
                {translate(seasonLabel(item))}
              </StyledText>
              {item === season && <CheckIcon fill={bodyColor} />}
            </Pressable>
          )}
        />
      </BottomSheetModal>
    </View>
  );
}

const ModalBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop {...props} opacity={0.8} appearsOnIndex={0} disappearsOnIndex={-1} style={styles.backdrop} />
);

const styles = StyleSheet.create({
  container: { alignItems: 'flex-start', marginTop: 24, marginHorizontal: 16 },
  button: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 16,
    paddingRight: 8,
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: lightGrey(0.7),
  },
  buttonText: { fontFamily: Fonts.main.bold, fontSize: 16 },
  sheet: { backgroundColor: COLOR.CYAN_BLUE },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: COLOR.BLACK },
  row: { height: heightItemRow, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  selectedRow: { backgroundColor: lightGrey(0.1) },
  rowText: { flex: 1, opacity: 0.5 },
  selectedText: { opacity: 1 },
});
