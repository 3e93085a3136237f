import BottomSheet, { BottomSheetBackdrop, type BottomSheetBackdropProps, BottomSheetView } from '@gorhom/bottom-sheet';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Pressable, StyleSheet, type Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ICON_BUTTON_SIZE, SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { useDetailPageDataManager } from 'src/components/data/useDetailPageDataManager';
import { DetailFavorite } from 'src/components/favorites/DetailFavorite';
import { useBackHandler } from 'src/components/header/useBackHandler';
import { HeartIcon, HeartSolidIcon, moreIconDots } from 'src/components/images/icons';
import { accessibleSheetProps } from 'src/components/sheets/accessibleSheetProps';
import { useClosingSheet } from 'src/components/sheets/useClosingSheet';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { preserveSpaces } from 'src/components/text/preserveSpaces';
import { StyledText } from 'src/components/text/StyledText';
import { Marker } from 'src/components/tiles/overlay/Marker';
import { getIcons, IconsLocation } from 'src/components/tiles/qualifiers/getIcons';
import { Qualifiers } from 'src/components/tiles/qualifiers/Qualifiers';
import { lightGrey, whiteTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { moveReaderFocus, useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useIsShortWindow } from 'src/platform/screen/useIsShortWindow';
import { formattingMetaData } from 'src/services/content/itemTexts';
import { useTranslate } from 'src/services/locale/useTranslate';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { useTimeText } from 'src/services/refresh/useTimeText';
import { useIsLive } from 'src/services/time/useIsLive';
import { selectChannelById } from 'src/store/stripe/selectors';
import { selectIfUserIsGuest } from 'src/store/user/selectors';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { PlayIcon } from '../guideIcons';
import type { GuideProgram } from '../model/gridCells';
import { detailsItemOf, playLinkOf } from './programActions';
import { SheetPicture } from './SheetPicture';

const SHEET = 'guide programme';

interface DetailsSheetProps {
  pageStyle: PageStyling;
  program: GuideProgram;
  openLink: (link: string) => void;
  /** Called when the sheet has closed, whatever closed it. */
  onClose: () => void;
}

/**
 * The sheet of one programme: its picture, title and times, and buttons to play it, to mark it as a favourite and to
 * open its page.
 */
export function DetailsSheet({ pageStyle, program, openLink, onClose }: DetailsSheetProps) {
  const translate = useTranslate();
  const testProps = useTestProps();
  const panel = useRef<View>(null);
  const title = useRef<Text>(null);
  /**
   * Whether the play button's place stays empty if the details say that there is nothing to play. Before the sheet has
   * opened, the next button may still take that place. Afterwards, it would move under the viewer's finger.
   */
  const [keepsPlace, setKeepsPlace] = useState(false);
  // The open sheet takes the focus of the keyboard or the screen reader. Otherwise it would stay on the cells behind it.
  const { sheet, close, onChange } = useClosingSheet(onClose, () => {
    panel.current?.focus();
    moveReaderFocus(title.current);
    setKeepsPlace(!!playLink);
  });
  const { data: details, getDetailsData } = useDetailPageDataManager();
  const channel = useSelector(selectChannelById(program.channelId));
  const isGuest = useSelector(selectIfUserIsGuest);
  const isShort = useIsShortWindow();
  const isLive = useIsLive(program.startTime, program.endTime);
  const item = useMemo(() => detailsItemOf(program), [program]);
  const { backgroundColor, bodyColor } = pageStyle;

  useEffect(() => {
    getDetailsData({ item });
    sheet.current?.expand();
  }, [item, getDetailsData, sheet]);

  const isReturning = useRef(false);
  const returnToGuide = useCallback(() => {
    isReturning.current = true;
    close();
    return true;
  }, [close]);
  useBackHandler(returnToGuide);
  useEffect(() => {
    keyboardFocus.save(SHEET);
    return () => {
      // The guide can only take the focus when the sheet has closed.
      if (isReturning.current) keyboardFocus.restore(SHEET);
    };
  }, []);
  // Details that were loaded before the programme's end don't say whether it can be watched afterwards. Nor does an empty
  // response, after which `details` is `item` itself.
  const [wasOver] = useState(() => program.endTime <= Date.now());
  const playLink = playLinkOf(program, isLive, wasOver && details !== item ? details : undefined, Date.now());
  const closeForScreen = () => {
    keyboardFocus.passOn(SHEET);
    close();
  };
  const play = () => {
    closeForScreen();
    if (playLink) openLink(playLink);
  };
  const handleMorePress = () => {
    TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE, { from: 'EPG' });
    closeForScreen();
    navigateToScreen(SCREEN.DETAILS, { item });
  };

  const renderBackdrop = useCallback(
    (props: BottomSheetBackdropProps) => (
      // A press beside the sheet must not close it. With `pressBehavior={0}`, the press moves the sheet to its first
      // position, where it already is.
      <BottomSheetBackdrop
        {...props}
        opacity={0.85}
        appearsOnIndex={0}
        disappearsOnIndex={-1}
        pressBehavior={0}
        {...accessibleSheetProps}
      />
    ),
    [],
  );
  const metadata = useTimeText(() => formattingMetaData(item, channel?.title ?? '', details?.seasons?.length));

  return (
    <BottomSheet
      {...accessibleSheetProps}
      ref={sheet}
      index={0}
      enablePanDownToClose
      backgroundComponent={null}
      backdropComponent={renderBackdrop}
      handleComponent={null}
      onChange={onChange}
      onClose={onClose}
    >
      <BottomSheetView style={styles.body}>
        <View ref={panel} tabIndex={-1} style={[styles.panel, isShort && styles.shortPanel, { backgroundColor }]}>
          <SheetHandle onPress={returnToGuide} />
          <SheetPicture details={details} channelId={program.channelId} backgroundColor={backgroundColor} />
          <View style={styles.details}>
            <StyledText ref={title} role="heading" style={[styles.title, { color: bodyColor }]}>
              {details?.title ?? program.title}
            </StyledText>
            <View style={styles.marks}>
              <Marker
                // The marker doesn't update by itself. A new key mounts it again when the programme starts or ends.
                key={Number(isLive)}
                startTime={program.startTime / 1000}
                endTime={program.endTime / 1000}
                pageStyle={pageStyle}
                style={styles.marker}
                textStyle={styles.markerText}
              />
              {getIcons(IconsLocation.DETAIL_PAGE, details).map((Icon, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the icons have nothing else to tell them apart, and no state.
                <Qualifiers key={index} Icon={Icon} bodyColor={bodyColor} containerStyle={styles.qualifier} />
              ))}
            </View>
            {metadata ? (
              <StyledText numberOfLines={1} {...testProps(APPIUM_KEYS.DETAIL.METADATA)} style={styles.metadata}>
                {preserveSpaces(metadata)}
              </StyledText>
            ) : null}
            <View style={styles.actions}>
              <View style={styles.group}>
                {playLink ? (
                  <SvgIconButton
                    Svg={PlayIcon}
                    {...icon}
                    testID="epg_details_play"
                    label={translate(UI_TEXT_KEYS.SCREEN_DETAIL_PLAY_BUTTON)}
                    onPress={play}
                  />
                ) : (
                  keepsPlace && <View style={styles.emptyPlace} />
                )}
                {!isGuest && (
                  <DetailFavorite
                    pageStyle={pageStyle}
                    item={item}
                    displayText={false}
                    containerStyle={[styles.favorite, !playLink && !keepsPlace && styles.firstAction]}
                    favorited={<HeartSolidIcon {...icon} />}
                    unfavorited={<HeartIcon {...icon} />}
                    prevScreen="EPG"
                  />
                )}
              </View>
              <SvgIconButton
                Svg={moreIconDots}
                {...icon}
                testID="epg_details_more"
                label={translate('SCREEN_DETAIL_MORE_INFO_BUTTON')}
                onPress={handleMorePress}
              />
            </View>
          </View>
        </View>
      </BottomSheetView>
    </BottomSheet>
  );
}

/**
 * The bar at the top, which closes the sheet. It is rendered inside the panel, because the sheet only follows drags
 * that begin there.
 */
function SheetHandle({ onPress }: { onPress: () => void }) {
  const testProps = useTestProps();
  const name = useTranslate()(UI_TEXT_KEYS.CLOSE_BUTTON);
  return (
    <Pressable role="button" {...testProps('epg_details_handle', name)} style={styles.handle} onPress={onPress}>
      <View style={styles.handleBar} />
    </Pressable>
  );
}

const FAVORITE_SIZE = 50;

const icon = { fill: lightGrey(), stroke: lightGrey(0.7) };

const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 32,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  handleBar: { width: 40, height: 4, borderRadius: 2, backgroundColor: whiteTransparent(0.5) },
  body: { alignItems: 'center' },
  panel: {
    width: '100%',
    maxWidth: widthPercentageToDP(870, 870),
    flexDirection: isTablet ? 'row' : 'column',
    paddingTop: 40,
    paddingHorizontal: (isTablet ? 40 : 16) + 16,
    paddingBottom: 16,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  // In a short window the buttons don't fit below the picture, so the texts and buttons are beside it.
  shortPanel: { flexDirection: 'row', gap: 24 },
  details: { flexGrow: 1, flexShrink: 1, justifyContent: 'center', marginHorizontal: isTablet ? 40 : 0 },
  title: { fontFamily: Fonts.main.bold, marginTop: 12, fontSize: 18 },
  // The height of an icon, so that nothing moves when the first ones arrive.
  marks: { minHeight: 20, flexDirection: 'row', alignItems: 'center', marginVertical: 4 },
  marker: { minHeight: 20, justifyContent: 'center', borderRadius: 2, paddingHorizontal: 6, marginRight: 12 },
  markerText: { color: lightGrey() },
  qualifier: { marginRight: 8 },
  favorite: {
    width: FAVORITE_SIZE,
    minWidth: 0,
    height: FAVORITE_SIZE,
    marginTop: 0,
    marginLeft: 0,
    borderWidth: 0,
    justifyContent: 'center',
  },
  // Without a play button, the heart is the first button. This margin aligns its icon with the texts above.
  firstAction: { marginLeft: (ICON_BUTTON_SIZE - FAVORITE_SIZE) / 2 },
  metadata: { fontFamily: Fonts.main.regular, marginTop: 4, fontSize: 14, lineHeight: 20, color: lightGrey(0.7) },
  // The icons are narrower than their buttons. A negative margin aligns the icons with the edges of the texts.
  actions: {
    marginHorizontal: (24 - ICON_BUTTON_SIZE) / 2,
    marginTop: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
  group: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  emptyPlace: { width: ICON_BUTTON_SIZE },
});
