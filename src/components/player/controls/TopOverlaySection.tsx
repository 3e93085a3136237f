import { useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { ScreenCastButton } from 'src/components/cast/ScreenCastButton';
import { useCastDevices } from 'src/components/cast/useCastDevices';
import { useOpenCastDialog } from 'src/components/cast/useOpenCastDialog';
import type { Icon } from 'src/components/images/createIcon';
import { CloseIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { isIos } from 'src/platform/os';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectIfSignedIn } from 'src/store/user/selectors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { OverlaySectionProps } from '../overlayProps';
import {
  EpisodeListIcon,
  InfoIcon,
  JumpToLiveIcon,
  NextEpisodeIcon,
  StartOverIcon,
  SubtitlesIcon,
  ZoomInIcon,
  ZoomOutIcon,
} from '../playerIcons';
import { useTopBarSpace } from './sideSpace';

const { PLAYER } = APPIUM_KEYS;

/** The row of buttons at the top. It runs from right to left: the first button is at the right edge. */
export function TopOverlaySection({
  bodyColor,
  isAdBreakPlaying = false,
  readyToPlay,
  showOverlay,
  fullscreen = true,
  showFullscreenButton,
  setFullscreen,
  onCloseModal,
  onSubtitle,
  onInfo,
  isJumpToLive = false,
  onJumpToLive,
  onNextEpisode,
  onMoreMedia,
  onStartOver,
  zoomed,
  onZoom,
}: OverlaySectionProps) {
  const right = useTopBarSpace();
  const subtitleButton = useRef<View>(null);
  const openTrackMenu = () =>
    subtitleButton.current?.measureInWindow((x, y, width, height) => onSubtitle?.({ x, y, width, height }));

  const translate = useTranslate();
  const button = (Svg: Icon, testID: string, name: string, onPress: (() => void) | undefined) =>
    onPress && <SvgIconButton Svg={Svg} fill={bodyColor} testID={testID} label={name} onPress={onPress} />;

  // The text for "next episode" is missing in Danish and Finnish, so it is put together from two other texts there.
  const nextEpisode =
    translate('PLAYER_NEXT_EPISODE_TOOLTIP') ||
    `${translate('CONTENT_MARKER_NEXT')} ${translate('NUMBER_EPISODE').toLowerCase()}`;

  return (
    <View style={[styles.bar, { right }, !showOverlay && styles.hidden]}>
      {fullscreen && (
        <SvgIconButton
          Svg={CloseIcon}
          fill={bodyColor}
          testID={PLAYER.CLOSE}
          label={UI_TEXT_KEYS.CLOSE_BUTTON}
          onPress={onCloseModal}
          style={styles.spaced}
        />
      )}
      {readyToPlay && !isAdBreakPlaying && (
        <>
          {showOverlay && (
            // An embedded player leaves full screen first, because its window would cover the dialog.
            <CastButton onOpen={showFullscreenButton && fullscreen ? () => setFullscreen?.(false) : undefined} />
          )}
          {onSubtitle && (
            <SvgIconButton
              ref={subtitleButton}
              Svg={SubtitlesIcon}
              fill={bodyColor}
              testID={PLAYER.AUDIO_SUBTITLE_BUTTON}
              label="SCREEN_PLAYER_SUBTITLES_BUTTON"
              onPress={openTrackMenu}
            />
          )}
          {button(InfoIcon, PLAYER.INFO_BUTTON, 'SCREEN_PLAYER_INFO_BUTTON', onInfo)}
          {isJumpToLive &&
            button(JumpToLiveIcon, PLAYER.JUMP_TO_LIVE_BUTTON, 'SCREEN_PLAYER_JUMP_TO_LIVE_BUTTON', onJumpToLive)}
          {button(NextEpisodeIcon, PLAYER.NEXT_EPISODE, nextEpisode, onNextEpisode)}
          {button(EpisodeListIcon, PLAYER.EPISODE_LIST, 'PLAYER_MORE_EPISODES_TOOLTIP', onMoreMedia)}
          {button(StartOverIcon, PLAYER.STARTOVER_BUTTON, 'SCREEN_PLAYER_STARTOVER_BUTTON', onStartOver)}
          {onZoom && (
            <SvgIconButton
              Svg={zoomed ? ZoomOutIcon : ZoomInIcon}
              fill={bodyColor}
              label="SCREEN_PLAYER_VIDEO_OPTION_TITLE"
              onPress={() => onZoom(!zoomed)}
              style={styles.spaced}
            />
          )}
        </>
      )}
      {showFullscreenButton && !fullscreen && showOverlay && !isAdBreakPlaying && (
        <Pressable
          role="button"
          aria-label={translate('OPEN_BUTTON').trim()}
          onPress={() => setFullscreen?.(true)}
          style={styles.fullscreen}
        >
          <Text style={[styles.fullscreenSign, { color: bodyColor }]}>[ ]</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Opens the cast dialog. Only signed-in users see the button: on Android when a receiver has been found, and on iOS
 * always, because AirPlay doesn't need a known receiver.
 */
function CastButton({ onOpen }: { onOpen?: () => void }) {
  const isSignedIn = useSelector(selectIfSignedIn);
  const devices = useCastDevices();
  const openCastDialog = useOpenCastDialog();
  if (!isSignedIn || !(isIos() || devices.length > 0)) return null;
  const open = () => {
    onOpen?.();
    openCastDialog();
  };
  return <ScreenCastButton onPress={open} style={styles.cast} />;
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 22,
    zIndex: 3,
    flexDirection: 'row-reverse',
    alignItems: 'center',
    gap: 12,
  },
  hidden: { display: 'none' },
  spaced: { marginHorizontal: 8 },
  // As wide as the other buttons in the row.
  cast: { width: widthPercentageToDP(30), alignItems: 'center' },
  fullscreen: { padding: 11 },
  fullscreenSign: { fontSize: 21 },
});
