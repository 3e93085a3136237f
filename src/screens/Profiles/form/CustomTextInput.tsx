import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { whiteTransparent } from 'src/config/colors';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';

interface CustomTextInputProps extends Omit<TextInputProps, 'style' | 'placeholder'> {
  /** A text key. */
  placeholder: string;
  /** The style of the box around the field. */
  style?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

export function CustomTextInput({ placeholder, style, textStyles, ...inputProps }: CustomTextInputProps) {
  const translate = useTranslate();
  return (
    <View style={[styles.box, style]}>
      <TextInput {...inputProps} placeholder={translate(placeholder)} style={[styles.text, textStyles]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: widthPercentageToDP(266, 266),
    minHeight: widthPercentageToDP(48, 48),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: whiteTransparent(0.5),
  },
  text: {
    flexGrow: 1,
    paddingHorizontal: 12,
    paddingVertical: 0,
    fontFamily: Fonts.main.regular,
    fontSize: 16,
    color: whiteTransparent(0.7),
    // Browsers outline a focused field. The box around the field has a border already.
    outlineWidth: 0,
  },
});
