import { type ImageRequireSource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { tavorinLogoWhite } from 'src/components/images/Images';
import { commonStyles } from 'src/components/theme/commonStyles';
import { Image, type ImageStyle } from 'src/platform/image';
import { FADE_IN_MS } from './AnimatedFastImage';

interface ImagePlaceholderProps {
  /** Whether the picture has loaded. */
  isHidden: boolean;
  placeHolder: ImageRequireSource;
  logoStyle?: StyleProp<ImageStyle>;
  logoContainerStyle?: StyleProp<ViewStyle>;
}

/** Shown in a picture's place until it has loaded. */
export const ImagePlaceholder = ({ isHidden, placeHolder, logoStyle, logoContainerStyle }: ImagePlaceholderProps) => (
  <Animated.View style={[StyleSheet.absoluteFill, isHidden && leaving]}>
    <Image source={placeHolder} contentFit="cover" style={StyleSheet.absoluteFill} />
    {/* The logo disappears at once. It would shine through the picture while that fades in. */}
    {!isHidden && (
      <View style={logoContainerStyle ?? [StyleSheet.absoluteFill, commonStyles.centerItems]}>
        <Image source={tavorinLogoWhite} contentFit="contain" style={logoStyle} />
      </View>
    )}
  </Animated.View>
);

// The placeholder disappears only after the picture has faded in. If both faded at the same time, the page would show
// through them and the tile would turn dark for a moment.
const leaving = {
  opacity: 0,
  transitionProperty: 'opacity',
  transitionDuration: 200,
  transitionDelay: `${FADE_IN_MS}ms`,
} as const;
