import { type ImageRequireSource, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tavorinLogoWhite } from 'src/components/images/Images';
import { commonStyles } from 'src/components/theme/commonStyles';
import { Image, type ImageStyle } from 'src/platform/picture';

interface ImagePlaceholderProps {
  placeHolder: ImageRequireSource;
  logoStyle?: StyleProp<ImageStyle>;
  logoContainerStyle?: StyleProp<ViewStyle>;
}

/** What stands in a picture's place until it has come. */
export const ImagePlaceholder = ({ placeHolder, logoStyle, logoContainerStyle }: ImagePlaceholderProps) => (
  <View style={StyleSheet.absoluteFill}>
    <Image source={placeHolder} contentFit="cover" style={StyleSheet.absoluteFill} />
    <View style={logoContainerStyle ?? [StyleSheet.absoluteFill, commonStyles.centerItems]}>
      <Image source={tavorinLogoWhite} contentFit="contain" style={logoStyle} />
    </View>
  </View>
);
