import BottomSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetBackgroundProps,
  BottomSheetFlatList,
  type BottomSheetFlatListMethods,
  type BottomSheetHandleProps,
} from '@gorhom/bottom-sheet';
import { useCallback, useMemo, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { CheckIcon } from 'src/components/images/icons';
import { accessibleSheetProps } from 'src/components/sheets/accessibleSheetProps';
import { useClosingSheet } from 'src/components/sheets/useClosingSheet';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { StyledText } from 'src/components/text/StyledText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { COLOR, lightGrey } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { option } from 'src/platform/accessibility';
import { heightPercentageToDP, screenHeight } from 'src/platform/screen/scaling';
import type { SeasonEntry } from 'src/services/content/seasons';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { BottomSheetPhoneHandleComponent } from './BottomSheetPhoneHandleComponent';
import { type SeasonPickerProps, seasonLabel, seasonsHeading } from './seasonLabel';
import { seasonSheetGeometry } from './seasonSheetGeometry';

const heightItemRow = heightPercentageToDP(48);
const listPadding = heightPercentageToDP(24);
/** Gives the user time to see the new choice before the sheet closes. */
const CLOSE_AFTER_MS = 100;

interface SeasonSheetProps extends SeasonPickerProps {
  pageStyle: PageStyling;
  /** Called when the sheet has closed, for whatever reason. */
  onClose: () => void;
}

/**
 * A sheet with all seasons of a series. It has a window of its own, so that it also covers the tabs and the page's
 * header.
 */
export function SeasonSheet({ list, selected, onSelect, pageStyle, onClose }: SeasonSheetProps) {
  const translate = useTranslate();
  const rows = useRef<BottomSheetFlatListMethods>(null);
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

  const { sheet, close, onChange } = useClosingSheet(onClose, () => {
    // Called when the sheet has opened. Scrolling earlier has no effect, because a sheet that is still opening keeps
    // its list at the top.
    if (firstRow) rows.current?.scrollToOffset({ offset: firstRow * heightItemRow, animated: false });
  });
  const select = (season_no: number) => {
    onSelect(season_no);
    setTimeout(close, CLOSE_AFTER_MS);
  };
  const renderHandle = useCallback(
    ({ animatedIndex }: BottomSheetHandleProps) => (
      <BottomSheetPhoneHandleComponent animatedIndex={animatedIndex} onClosePress={close} />
    ),
    [close],
  );
  const renderBackdrop = useCallback(
    (backdrop: BottomSheetBackdropProps) => <ModalBackdrop {...backdrop} onPress={close} />,
    [close],
  );

  return (
    <DialogWindow
      aria-label={translate(seasonsHeading(list))}
      animationType="none"
      navigationBarTranslucent
      onRequestClose={close}
    >
      <GestureHandlerRootView style={commonStyles.flex}>
        <BottomSheet
          {...accessibleSheetProps}
          ref={sheet}
          snapPoints={snapPoints}
          index={openAt}
          enableDynamicSizing={false}
          enablePanDownToClose
          handleComponent={isFullScreen ? renderHandle : null}
          backdropComponent={renderBackdrop}
          backgroundComponent={Background}
          onChange={onChange}
          onClose={onClose}
        >
          <BottomSheetFlatList
            ref={rows}
            data={list}
            bounces={false}
            keyExtractor={({ title }: SeasonEntry) => title}
            getItemLayout={(_: unknown, index: number) => ({
              index,
              length: heightItemRow,
              offset: index * heightItemRow,
            })}
            initialNumToRender={list.length}
            style={{ backgroundColor: foregroundColor }}
            contentContainerStyle={{ paddingBottom: Math.max(bottomInset, listPadding) }}
            renderItem={({ item }: { item: SeasonEntry }) => (
              <Pressable
                {...option(item === season)}
                testID={`${APPIUM_KEYS.DETAIL.SEASON_BUTTON}${item.title}`}
                onPress={() => select(item.season_no)}
                style={({ pressed }) => [styles.row, item === season && styles.selectedRow, pressed && styles.pressed]}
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
        </BottomSheet>
      </GestureHandlerRootView>
    </DialogWindow>
  );
}

const Background = ({ style }: BottomSheetBackgroundProps) => <View style={[style, styles.sheet]} />;

function ModalBackdrop({ onPress, ...backdrop }: BottomSheetBackdropProps & { onPress: () => void }) {
  const translate = useTranslate();
  return (
    <BottomSheetBackdrop
      {...backdrop}
      {...accessibleSheetProps}
      opacity={0.8}
      appearsOnIndex={0}
      disappearsOnIndex={-1}
      pressBehavior="none"
      style={styles.backdrop}
    >
      <Pressable
        role="button"
        aria-label={translate(UI_TEXT_KEYS.DETAILS_CLOSE_BUTTON)}
        onPress={onPress}
        // Without this, VoiceOver touches the middle of the screen, where a long sheet has its seasons.
        onAccessibilityTap={onPress}
        style={StyleSheet.absoluteFill}
      />
    </BottomSheetBackdrop>
  );
}

const styles = StyleSheet.create({
  sheet: { borderRadius: 15, backgroundColor: COLOR.CYAN_BLUE },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: COLOR.BLACK },
  row: { height: heightItemRow, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  selectedRow: { backgroundColor: lightGrey(0.1) },
  pressed: { opacity: 0.5 },
  rowText: { flex: 1, opacity: 0.5 },
  selectedText: { opacity: 1 },
});
