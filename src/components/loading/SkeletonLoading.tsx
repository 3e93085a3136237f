import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import Svg, { Rect } from 'react-native-svg';
import { useSelector } from 'react-redux';
import { COLOR } from 'src/config/colors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectBackground } from 'src/store/config/selectors';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { PULSE_MS, pulse } from './pulse';
import { mapSkeletonAnimation, SKELETON_TOP, SkeletonLoadingTypes } from './skeletonBlocks';

export { SkeletonLoadingTypes } from './skeletonBlocks';

interface SkeletonLoadingProps {
  customBackgroundColor?: string;
  animationType?: SkeletonLoadingTypes;
  /** Called if the page has still not loaded after about a minute. */
  onAnimationEnd?: () => void;
}

const PULSES = 47;

/** Pulsing placeholders in the shape of the page that is loading. */
export function SkeletonLoading({
  customBackgroundColor,
  animationType = SkeletonLoadingTypes.MODULAR,
  onAnimationEnd,
}: SkeletonLoadingProps) {
  const translate = useTranslate();
  const layoutBackground = useSelector(selectBackground);
  const backgroundColor = customBackgroundColor ?? layoutBackground;

  useEffect(() => {
    if (!onAnimationEnd) return;
    const end = setTimeout(onAnimationEnd, PULSES * PULSE_MS);
    return () => clearTimeout(end);
  }, [onAnimationEnd]);

  return (
    <SafeAreaView
      accessible
      role="progressbar"
      aria-label={translate(LANGUAGE_KEYS.EPG.EPG_LOADING)}
      style={[styles.container, { backgroundColor }]}
    >
      <Animated.View style={[styles.drawing, pulsing]}>
        <Svg width="100%" height="100%">
          {mapSkeletonAnimation[animationType].map(([x, y, width, height]) => (
            <Rect key={`${x} ${y}`} x={x} y={y} width={width} height={height} rx={4} fill={COLOR.CYAN_BLUE} />
          ))}
        </Svg>
      </Animated.View>
    </SafeAreaView>
  );
}

const pulsing = { animationName: pulse, animationDuration: PULSE_MS, animationIterationCount: PULSES };

const styles = StyleSheet.create({
  container: { position: 'absolute', inset: 0, overflow: 'hidden' },
  drawing: { flex: 1, marginTop: SKELETON_TOP },
});
