import { StyleSheet, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { OverlaySectionProps } from '../overlayProps';
import { PauseIcon, PlayIcon, SkipBackIcon, SkipForwardIcon } from '../playerIcons';
import { useSkipSpace } from './sideSpace';
import { ValueIconButton } from './ValueIconButton';

const { PLAYER } = APPIUM_KEYS;

interface MidOverlaySectionProps extends OverlaySectionProps {
  /**
   * These two props belong to the left and the right half of the picture. After a double tap on one half has skipped,
   * the prop of that half is true for a moment. The skip button of that half then moves to the edge, and the other skip
   * button is hidden.
   */
  needsLeftDoubleTapGradient?: boolean;
  needsRightDoubleTapGradient?: boolean;
}

export function MidOverlaySection({
  bodyColor,
  isAdBreakPlaying = false,
  isBuffering = false,
  showOverlay,
  isPaused = true,
  seeking = false,
  onPlayPause,
  onSkipBackward,
  onSkipForward,
  onSkipBackwardValue,
  onSkipForwardValue,
  onSkipBackwardDisable = false,
  onSkipForwardDisable = false,
  needsLeftDoubleTapGradient = false,
  needsRightDoubleTapGradient = false,
}: MidOverlaySectionProps) {
  const sideSpace = useSkipSpace();
  const translate = useTranslate();
  const seconds = translate('SCREEN_PLAYER_SKIP_SECONDS');
  const hasPlayButton = !(isAdBreakPlaying && !isPaused) && !isBuffering && !seeking;
  return (
    <View style={[styles.section, !showOverlay && styles.hidden]}>
      <View style={styles.half}>
        <View style={[styles.space, { width: sideSpace }, needsLeftDoubleTapGradient && styles.atEdge]} />
        {!isAdBreakPlaying && !needsRightDoubleTapGradient && (
          <ValueIconButton
            Svg={SkipBackIcon}
            fill={bodyColor}
            value={onSkipBackwardValue}
            disabled={onSkipBackwardDisable}
            onPress={() => !isBuffering && onSkipBackward?.()}
            testID={PLAYER.SKIP_BACK}
            label={`${translate('SCREEN_PLAYER_SKIP_BACKWARD')} ${onSkipBackwardValue} ${seconds}`}
            {...skipStyles}
          />
        )}
      </View>
      <View style={styles.middle}>
        {hasPlayButton && (
          <SvgIconButton
            Svg={isPaused ? PlayIcon : PauseIcon}
            fill={bodyColor}
            svgStyle={styles.playIcon}
            style={styles.play}
            onPress={onPlayPause}
            testID={isPaused ? PLAYER.PLAY_BUTTON : PLAYER.PAUSE_BUTTON}
            label={isPaused ? 'SCREEN_PLAYER_PLAY_BUTTON' : 'SCREEN_PLAYER_PAUSE_BUTTON'}
          />
        )}
      </View>
      <View style={[styles.half, styles.rightHalf]}>
        <View style={[styles.space, { width: sideSpace }, needsRightDoubleTapGradient && styles.atEdge]} />
        {!isAdBreakPlaying && !needsLeftDoubleTapGradient && (
          <ValueIconButton
            Svg={SkipForwardIcon}
            fill={bodyColor}
            value={onSkipForwardValue}
            disabled={onSkipForwardDisable}
            onPress={() => !isBuffering && onSkipForward?.()}
            testID={PLAYER.SKIP_FORWARD}
            label={`${translate('SCREEN_PLAYER_SKIP_FORWARD')} ${onSkipForwardValue} ${seconds}`}
            {...skipStyles}
          />
        )}
      </View>
    </View>
  );
}

const SKIP_SIZE = 48;
const PLAY_SIZE = 40;

const styles = StyleSheet.create({
  section: {
    position: 'absolute',
    inset: 0,
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 240,
    pointerEvents: 'box-none',
  },
  hidden: { display: 'none' },
  half: { flex: 1, flexDirection: 'row', pointerEvents: 'box-none' },
  rightHalf: { flexDirection: 'row-reverse' },
  space: { maxWidth: widthPercentageToDP(192, 320) },
  atEdge: { width: 0 },
  skip: { width: SKIP_SIZE, height: SKIP_SIZE },
  // Moves the number down into the middle of the icon's circle. The circle isn't in the middle of the icon, because its
  // arrow sticks out at the top.
  skipValue: { top: 15 },
  middle: { width: SKIP_SIZE, pointerEvents: 'box-none' },
  play: { width: SKIP_SIZE, height: SKIP_SIZE },
  playIcon: { width: PLAY_SIZE, height: PLAY_SIZE },
});

const skipStyles = {
  svgStyle: { width: SKIP_SIZE, height: SKIP_SIZE },
  style: styles.skip,
  textStyle: styles.skipValue,
};
