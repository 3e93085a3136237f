import { StyleSheet, View } from 'react-native';
import { phoneBottomColors, phoneBottomLocations } from 'src/components/theme/fades';
import { GradientView } from 'src/platform/gradient';
import { dimensionsToAspectRatio, isTablet } from 'src/platform/screen/scaling';
import { Gradient, pictureTint } from './Gradient';

/**
 * The gradient over the picture of a detail page. On tablets it also covers the left side, where the texts lie on the
 * picture. On phones the texts are below the picture.
 */
export const DetailImageGradient = () =>
  isTablet ? (
    <Gradient />
  ) : (
    <View style={pictureTint}>
      <GradientView colors={phoneBottomColors} locations={phoneBottomLocations} style={styles.bottom} />
    </View>
  );

const styles = StyleSheet.create({
  bottom: { position: 'absolute', bottom: 0, width: '100%', aspectRatio: dimensionsToAspectRatio(360, 96) },
});
