import { type ComponentProps, type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { lightGrey } from 'src/config/colors';
import { useScreenReader, useTestProps } from 'src/platform/accessibility';
import { useCastSession } from 'src/platform/cast';
import { isIos } from 'src/platform/os';
import { useLatest } from 'src/platform/react/useLatest';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useIsShortWindow } from 'src/platform/screen/useIsShortWindow';
import { useTranslate } from 'src/services/locale/useTranslate';
import { CAST_TEXT_KEYS } from 'src/translations/keys/castTextKeys';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import type { OverlaySectionProps } from '../overlayProps';
import { noSeekPreview, type SeekPreview } from '../slider/createSeekPreview';
import { Slider } from '../slider/Slider';
import { ChannelLine } from './ChannelLine';
import { SharedValueText } from './SharedValueText';
import { useSideSpace } from './sideSpace';
import { useHomeGestureSpace } from './useHomeGestureSpace';

const { PLAYER } = APPIUM_KEYS;

/** Shows the title of what plays, its channel and its progress. */
export function BottomOverlaySection({
  bodyColor,
  isAdBreakPlaying = false,
  showOverlay,
  title,
  subTitle,
  chLogoUrl,
  channelNo,
  channelName,
  isVodAsset = false,
  isLive = false,
  fullscreen,
  embedded = false,
  onMoreIconPress,
  ...progress
}: OverlaySectionProps) {
  const side = useSideSpace();
  const homeGestureSpace = useHomeGestureSpace();
  // Below the progress of live television, the full-screen player shows the upper edge of the guide.
  const bottom = isLive ? 40 + (embedded ? 0 : homeGestureSpace) : 26;
  const castDevice = useCastSession()?.device;
  const color = { color: bodyColor };
  const isShown = !!showOverlay && !isAdBreakPlaying;
  const hasDescription = !embedded || fullscreen !== false;
  const isShort = useIsShortWindow();
  const hasChannelLine = hasDescription && !isVodAsset && (chLogoUrl || channelNo !== undefined);

  return (
    <View style={[styles.section, !isShown && styles.hidden]}>
      <View style={[styles.column, { left: side, right: side, bottom }]}>
        {/* An embedded player always plays on this device, so it doesn't name the connected receiver. */}
        {castDevice && !embedded && (
          <StyledText
            category="body1"
            center
            style={[styles.castLine, hasChannelLine && isShort && styles.castLineBesideChannel, color]}
          >
            <LocalizedText
              textKey={CAST_TEXT_KEYS.CAST_EXPANDED_CONTROLLER_MESSAGE}
              appendText={` ${castDevice.friendlyName}`}
            />
          </StyledText>
        )}
        {hasDescription && (
          <Description preview={progress.seekPreview}>
            {hasChannelLine && (
              <ChannelLine color={bodyColor} logoUrl={chLogoUrl} number={channelNo} name={channelName} />
            )}
            <Title text={subTitle || title} color={bodyColor} onPress={onMoreIconPress} />
          </Description>
        )}
        <ProgressRow {...progress} bodyColor={bodyColor} title={title} isShown={isShown} />
      </View>
    </View>
  );
}

/** Shows what plays. During a drag of the slider, the thumbnail and the time take its place. */
function Description({ preview = noSeekPreview, children }: { preview?: SeekPreview; children: ReactNode }) {
  const isCovered = useSyncExternalStore(preview.subscribe, () => preview.getThumbnail() !== undefined);
  return <View style={[styles.description, isCovered && styles.covered]}>{children}</View>;
}

function Title({ text, color, onPress }: { text?: string; color?: string; onPress?: () => void }) {
  const testProps = useTestProps();
  return (
    <View style={styles.titleLine}>
      {text ? (
        <Pressable role={onPress && 'button'} onPress={onPress} disabled={!onPress} style={styles.titleButton}>
          <StyledText {...testProps(PLAYER.TITLE)} numberOfLines={1} style={[styles.title, { color }]}>
            {text}
          </StyledText>
        </Pressable>
      ) : (
        <StyledText testID={PLAYER.TITLE} numberOfLines={2} style={[styles.title, { color }]}>
          <LocalizedText textKey={LANGUAGE_KEYS.EPG.EPG_NO_INFO} />
        </StyledText>
      )}
    </View>
  );
}

function ProgressRow({
  bodyColor,
  title,
  isShown,
  duration,
  timeShiftDuration,
  minValue = 0,
  maxValue = timeShiftDuration || duration || 0,
  animatedElapsedTimeString,
  animatedRemainTimeString,
  ...slider
}: OverlaySectionProps & { isShown: boolean }) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const handlers = useLatest(slider);
  const drag = useMemo(
    () => ({
      onStart: () => handlers.current.onSlidingStart?.(),
      onChange: (position: number) => handlers.current.onSlidingValueChanged?.(position),
      onConfirm: (position: number) => handlers.current.onSlidingComplete?.(position),
      // Calls the skip buttons' functions, because these gather quick presses into one seek.
      onStep(direction: 1 | -1) {
        const { onSkipForward, onSkipForwardDisable, onSkipBackward, onSkipBackwardDisable } = handlers.current;
        if (direction > 0 && !onSkipForwardDisable) onSkipForward?.();
        if (direction < 0 && !onSkipBackwardDisable) onSkipBackward?.();
      },
    }),
    [],
  );
  const label = [styles.time, { color: bodyColor }];
  return (
    // Presses beside the thumb must not reach the picture, because they would hide the controls.
    <Pressable accessible={false} tabIndex={-1} style={styles.progress}>
      <ChangingTime text={animatedElapsedTimeString} {...testProps(PLAYER.START_TIME)} style={label} />
      <Slider
        style={styles.slider}
        isShown={isShown}
        thumbTintColor={bodyColor}
        lowerTrackColor={bodyColor}
        upperTrackColor={lightGrey(0.2)}
        timeShiftTrackColor={lightGrey(0.3)}
        min={minValue}
        max={maxValue}
        animatedValue={slider.animatedSharedSliderValue}
        animatedSliderWidth={slider.animatedSliderWidth}
        animatedLeftPadding={slider.animatedLeftPadding}
        animatedRightPadding={slider.animatedRightPadding}
        shouldMoveThumb={slider.shouldMoveThumb}
        ignoresTaps={slider.ignoresBarTaps}
        valueText={animatedElapsedTimeString}
        preview={slider.seekPreview}
        // The slider's name for screen readers. In Danish and Finnish, this text is missing, so the title is used.
        name={translate('ACCESSIBILITY_SLIDER_LABEL') || title || translate(LANGUAGE_KEYS.EPG.EPG_NO_INFO)}
        {...drag}
        testID={PLAYER.PROGRESS_BAR}
        testIDThumnail={PLAYER.SCRUBBER}
      />
      {title ? (
        <ChangingTime text={animatedRemainTimeString} {...testProps(PLAYER.END_TIME)} style={label} />
      ) : (
        <LiveSign color={bodyColor} />
      )}
    </Pressable>
  );
}

/**
 * On iOS, React Native replaces the accessibility element of a text whenever the text changes, and VoiceOver loses its
 * place. So VoiceOver gets the view around the text, which stays the same. Without a screen reader, automated tests must
 * find the text itself.
 */
function ChangingTime(text: ComponentProps<typeof SharedValueText>) {
  const hasScreenReader = useScreenReader();
  return (
    <View accessible={isIos() && hasScreenReader}>
      <SharedValueText {...text} />
    </View>
  );
}

function LiveSign({ color }: { color?: string }) {
  const translate = useTranslate();
  return (
    <View style={styles.live}>
      <View style={styles.liveDot} />
      <StyledText numberOfLines={1} style={[styles.liveText, { color }]}>
        {translate(LANGUAGE_KEYS.EPG.SCREEN_PLAYER_LIVE).toUpperCase()}
      </StyledText>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { position: 'absolute', inset: 0, zIndex: 1, pointerEvents: 'box-none' },
  hidden: { display: 'none' },
  column: { position: 'absolute', pointerEvents: 'box-none' },
  castLine: { marginBottom: isTablet ? 120 : 30 },
  // On a phone in landscape, the name of the cast receiver stands beside the channel, because there is no room for
  // another line between the channel and the buttons in the middle. `top` uses the gap below the channel, because on the
  // lowest iPhones, the name would otherwise touch the pause button.
  castLineBesideChannel: { top: 8, height: 32, marginBottom: -32, lineHeight: 32 },
  description: { pointerEvents: 'box-none' },
  covered: { opacity: 0 },
  titleLine: { minHeight: 32, justifyContent: 'center', alignItems: 'flex-start', pointerEvents: 'box-none' },
  titleButton: { maxWidth: '100%' },
  title: { maxWidth: widthPercentageToDP(800), fontFamily: Fonts.main.bold, fontSize: 24 },
  progress: { height: 40, marginTop: 8, flexDirection: 'row', alignItems: 'center', cursor: 'auto' },
  slider: { flex: 1, marginHorizontal: widthPercentageToDP(16) },
  time: {
    minWidth: widthPercentageToDP(48),
    textAlign: 'center',
    fontFamily: Fonts.main.regular,
    fontSize: 14,
    fontVariant: ['tabular-nums'],
  },
  live: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  liveDot: { width: 14, height: 14, borderRadius: 7, backgroundColor: 'red' },
  liveText: { fontFamily: Fonts.main.regular, fontSize: 14 },
});
