import { StyleSheet, View } from 'react-native';
import { colorsWithHexCode, horizontalGradient, verticalGradient } from 'src/components/theme/fades';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { GradientView } from 'src/platform/gradient';
import { heightPercentageToDP } from 'src/platform/screen/scaling';

interface GradientProps {
  /** The page's colour. Without it, this is the colour of the page on top, which may cover the picture's own page. */
  backgroundColor?: string;
}

/** Fades a picture into the page's colour: at the left, where the texts are, and at the bottom. */
export function Gradient({ backgroundColor }: GradientProps) {
  const pageOnTop = usePageStyleFromTitle();
  const colors = colorsWithHexCode(backgroundColor ?? pageOnTop.backgroundColor);
  return (
    <View style={pictureTint}>
      <GradientView colors={colors} {...horizontalGradient} style={styles.left} />
      <GradientView colors={colors} {...verticalGradient} style={styles.bottom} />
    </View>
  );
}

const styles = StyleSheet.create({
  tint: { ...StyleSheet.absoluteFill, backgroundColor: '#0000001a', pointerEvents: 'none' },
  left: { position: 'absolute', top: 0, bottom: 0, left: 0, width: heightPercentageToDP(0, 540), opacity: 0.7 },
  bottom: { position: 'absolute', bottom: 0, width: '100%', height: heightPercentageToDP(96, 293) },
});

export const pictureTint = styles.tint;
