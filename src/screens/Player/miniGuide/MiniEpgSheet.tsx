import BottomSheet, {
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetHandleProps,
  BottomSheetView,
} from '@gorhom/bottom-sheet';
import {
  createContext,
  type ReactNode,
  type Ref,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useBackHandler } from 'src/components/header/useBackHandler';
import { useHomeGestureSpace } from 'src/components/player/controls/useHomeGestureSpace';
import { DownIcon } from 'src/components/player/playerIcons';
import { accessibleSheetProps } from 'src/components/sheets/accessibleSheetProps';
import { usePageStyleOfIntent } from 'src/components/theme/pageStyle';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { useScreenReader } from 'src/platform/accessibility';
import { isIos } from 'src/platform/os';
import { fontScale, heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SheetContent } from './SheetContent';

export interface MiniEpgSheetHandle {
  collapse(): void;
  expand(): void;
}

/**
 * How far the user must drag the content up or down before the sheet moves. `NEVER` is for the open sheet, whose
 * content only scrolls sideways. Disabling the gesture instead would remount the content, and the row would lose its
 * scroll position.
 */
const SHORT_PULL: [number, number] = [-10, 10];
const NEVER: [number, number] = [-100_000, 100_000];

interface MiniEpgSheetProps {
  ref?: Ref<MiniEpgSheetHandle>;
  /** The sheet writes its position here: 0 while it is down, 1 while it is up. */
  position: SharedValue<number>;
  /** Whether the player's controls show. */
  overlayVisible?: boolean;
  onShowMiniEpg: (isUp: boolean) => void;
  showOverlay: (isShown: boolean) => void;
  /** The sheet's heights while it is down and while it is up. */
  snapPoints?: [down: number, up: number];
  children: ReactNode;
}

/**
 * Tells the handle whether the sheet is up. A prop can't do this: `handleComponent` would be a new component after each
 * move of the sheet, and the handle would remount.
 */
const IsSheetUp = createContext(false);

/** The height of the two lines of text below each tile. */
const TEXT_HEIGHT = 32;

/**
 * The height of the open sheet. On short iPhones, on iPads and in low browser windows, the row of channels needs more
 * than the usual share of the screen's height, and everywhere it grows with the device's letters.
 */
const openHeight =
  Math.max(heightPercentageToDP(isIos() ? 200 : 260), widthPercentageToDP(245, 240)) +
  TEXT_HEIGHT * Math.max(0, fontScale - 1);
const defaultSnapPoints: [number, number] = [heightPercentageToDP(30), openHeight];

/** A sheet at the lower edge of the screen. The user pulls it up to choose a channel. */
export function MiniEpgSheet({
  ref,
  position,
  overlayVisible = false,
  onShowMiniEpg,
  showOverlay,
  snapPoints: [heightDown, heightUp] = defaultSnapPoints,
  children,
}: MiniEpgSheetProps) {
  const homeGestureSpace = useHomeGestureSpace();
  const snapPoints = useMemo(() => [heightDown + homeGestureSpace, heightUp], [heightDown, heightUp, homeGestureSpace]);
  const sheet = useRef<BottomSheet>(null);
  const [isShow, setIsShow] = useState(false);
  const moveTo = useCallback((index: number) => sheet.current?.snapToIndex(index), []);
  useImperativeHandle(ref, () => ({ collapse: () => moveTo(0), expand: () => sheet.current?.expand() }), [moveTo]);

  // If the sheet disappears while it is up, the controls must come back.
  useEffect(
    () => () => {
      position.value = 0;
    },
    [position],
  );

  useBackHandler(
    useCallback(() => {
      if (isShow) moveTo(0);
      return isShow;
    }, [isShow, moveTo]),
  );

  const onChange = (index: number) => {
    setIsShow(index > 0);
    onShowMiniEpg(index > 0);
  };
  const renderHandle = useCallback(
    ({ animatedIndex }: BottomSheetHandleProps) => <Handle animatedIndex={animatedIndex} onMove={moveTo} />,
    [moveTo],
  );

  return (
    <IsSheetUp value={isShow}>
      <BottomSheet
        {...accessibleSheetProps}
        ref={sheet}
        index={0}
        animatedIndex={position}
        // The sheet appears without an animation. An animation would undo what the user presses or drags while it runs.
        animateOnMount={false}
        snapPoints={snapPoints}
        enableDynamicSizing={false}
        activeOffsetY={isShow ? NEVER : SHORT_PULL}
        backgroundComponent={null}
        backdropComponent={Backdrop}
        handleComponent={renderHandle}
        onChange={onChange}
      >
        {/*
         * `BottomSheetView` is necessary: without it, a sheet that is dragged beyond its highest position stays there
         * and doesn't call `onChange`.
         */}
        <BottomSheetView>
          <SheetContent isShow={isShow} overlayVisible={overlayVisible} onPress={() => showOverlay(!overlayVisible)}>
            {children}
          </SheetContent>
        </BottomSheetView>
      </BottomSheet>
    </IsSheetUp>
  );
}

const Backdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={1}
    disappearsOnIndex={0}
    pressBehavior="collapse"
    enableTouchThrough
    // A press on the backdrop moves the sheet down. With a keyboard or a screen reader, the sheet's handle does this,
    // so the backdrop isn't accessible.
    {...accessibleSheetProps}
  />
);

interface HandleProps extends Pick<BottomSheetHandleProps, 'animatedIndex'> {
  onMove: (index: number) => void;
}

/**
 * Appears while the user pulls the sheet up. With a keyboard or a screen reader, which can't pull the sheet, the handle
 * is also visible while the sheet is down.
 */
function Handle({ animatedIndex, onMove }: HandleProps) {
  const { bodyColor } = usePageStyleOfIntent(CCQCcPageIntent.TV_PLAYER);
  const translate = useTranslate();
  const isUp = useContext(IsSheetUp);
  const hasScreenReader = useScreenReader();
  const [hasFocus, setHasFocus] = useState(false);
  const isAlwaysShown = hasScreenReader || hasFocus;
  const animatedStyle = useAnimatedStyle(() => {
    const index = isAlwaysShown ? 1 : animatedIndex.value;
    const at = (positions: number[], values: number[]) => interpolate(index, positions, values, Extrapolation.CLAMP);
    return {
      opacity: at([0.15, 0.4, 1], [0, 0.8, 1]),
      height: at([0.1, 1], [0, 2 * ICON_SIZE]),
      transform: [{ translateY: at([0, 0.5, 1], [10, 0, -2]) }],
    };
  });
  return (
    <Animated.View style={[styles.handle, animatedStyle]}>
      <Pressable
        role="button"
        aria-label={translate('MODULE_MAIN_MENU_EPG')}
        aria-expanded={isUp}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        onPress={() => onMove(isUp ? 0 : 1)}
        hitSlop={12}
        style={!isUp && styles.pointingUp}
      >
        <DownIcon width={ICON_SIZE} height={ICON_SIZE} fill={bodyColor} />
      </Pressable>
    </Animated.View>
  );
}

const ICON_SIZE = widthPercentageToDP(24);

const styles = StyleSheet.create({
  handle: { alignItems: 'center', overflow: 'hidden', marginBottom: 20 },
  pointingUp: { transform: [{ scaleY: -1 }] },
});
