import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR } from 'src/config/colors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { ArrowDirection } from './arrowDirection';

interface MarkerProps {
  direction?: ArrowDirection;
  onPressMarker: () => void;
}

/** Limits how much the text grows with the phone's text size, because the shape behind it has a fixed size. */
const MAX_FONT_SIZE_MULTIPLIER = 1.2;

const turned = (direction: ArrowDirection) =>
  ({ transform: [{ scaleX: direction === ArrowDirection.RIGHT ? -1 : 1 }] }) as const;

export function EpgJumpToDayMarker({
  dateLabel,
  direction = ArrowDirection.LEFT,
  onPressMarker,
}: MarkerProps & { dateLabel: string }) {
  const isRight = direction === ArrowDirection.RIGHT;
  return (
    <Pressable
      role="button"
      testID={`${APPIUM_KEYS.EPG.JUMP_MARKER}${dateLabel}`}
      onPress={onPressMarker}
      style={[styles.row, isRight && styles.reversed]}
    >
      <View style={turned(direction)}>
        <Svg width={10} height={24} viewBox="0 0 10 24">
          <Path d="M10 0v24L0 12z" fill={COLOR.jumpToDayMarker} />
        </Svg>
      </View>
      <View style={[styles.dayBox, isRight ? styles.roundedLeft : styles.roundedRight]}>
        <StyledText numberOfLines={1} style={[styles.label, styles.day]}>
          {dateLabel}
        </StyledText>
      </View>
    </Pressable>
  );
}

export function EpgNowJumpMarker({ direction = ArrowDirection.LEFT, onPressMarker }: MarkerProps) {
  const translate = useTranslate();
  const isRight = direction === ArrowDirection.RIGHT;
  return (
    <Pressable role="button" testID={APPIUM_KEYS.EPG.NOW_MARKER} onPress={onPressMarker} style={styles.now}>
      <View style={[styles.shape, turned(direction)]}>
        <Svg width={52} height={24} viewBox="0 0 52 24">
          <Path d="M12 0h38a2 2 0 0 1 2 2v20a2 2 0 0 1-2 2H12L0 12z" fill={COLOR.nowTimeline} />
        </Svg>
      </View>
      <StyledText
        numberOfLines={1}
        maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
        style={[styles.label, isRight ? styles.textLeft : styles.textRight]}
      >
        {translate('EPG_NOW_JUMPER').toUpperCase()}
      </StyledText>
    </Pressable>
  );
}

export function EpgJumpPrimeTimeMarker({
  primeTime,
  direction = ArrowDirection.LEFT,
  onPressMarker,
}: MarkerProps & { primeTime: number }) {
  return (
    <Pressable
      role="button"
      testID={`${APPIUM_KEYS.EPG.PRIME_TIME}${primeTime}:00`}
      onPress={onPressMarker}
      style={styles.primeTime}
    >
      <View style={[styles.shape, turned(direction)]}>
        <Svg width={56} height={48} viewBox="0 0 56 48">
          <Path d="M14 10h38a4 4 0 0 1 4 4v20a4 4 0 0 1-4 4H14L0 24z" fill={COLOR.primary} />
        </Svg>
      </View>
      <StyledText
        numberOfLines={1}
        maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
        style={styles.label}
      >{`${primeTime}:00`}</StyledText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  reversed: { flexDirection: 'row-reverse' },
  dayBox: { minHeight: 24, paddingHorizontal: 4, justifyContent: 'center', backgroundColor: COLOR.jumpToDayMarker },
  roundedLeft: { borderTopLeftRadius: 2, borderBottomLeftRadius: 2 },
  roundedRight: { borderTopRightRadius: 2, borderBottomRightRadius: 2 },
  label: { fontFamily: Fonts.main.bold, color: COLOR.WHITE, fontSize: 12, lineHeight: 16 },
  day: { color: COLOR.CYAN_BLUE },
  now: { width: 52, height: 24, alignItems: 'center', justifyContent: 'center' },
  textLeft: { marginRight: '20%' },
  textRight: { marginLeft: '20%' },
  primeTime: { width: 56, height: 48, alignItems: 'center', justifyContent: 'center' },
  shape: { position: 'absolute', top: 0, left: 0 },
});
