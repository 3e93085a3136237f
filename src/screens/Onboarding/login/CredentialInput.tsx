import { useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { HitSlop } from 'src/components/buttons/HitSlop';
import { getEye } from 'src/components/images/Images';
import { AnnouncedText } from 'src/components/text/AnnouncedText';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { COLOR, whiteTransparent } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { Image } from 'src/platform/image';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';

interface CredentialInputProps
  extends Pick<
    TextInputProps,
    'keyboardType' | 'autoCapitalize' | 'autoComplete' | 'autoCorrect' | 'onChangeText' | 'returnKeyType'
  > {
  text?: string;
  /** The text key of the label. It moves up when the user begins to type. */
  placeholder?: string;
  /** A text key. Empty if there is no error. */
  errorText?: string;
  errorColor?: string;
  onEndEditing?: () => void;
  secureTextEntry?: boolean;
}

export function CredentialInput({
  text,
  placeholder = '',
  errorText = '',
  errorColor = COLOR.RED,
  onEndEditing,
  secureTextEntry = false,
  returnKeyType = 'done',
  ...inputProps
}: CredentialInputProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const input = useRef<TextInput>(null);
  const [isFocused, setIsFocused] = useState(false);
  const [isRevealed, setIsRevealed] = useState(false);

  const endEditing = () => {
    setIsFocused(false);
    setIsRevealed(false);
    onEndEditing?.();
  };

  return (
    <View style={styles.field}>
      <Pressable
        accessible={false}
        onPress={() => input.current?.focus()}
        style={[styles.frame, { borderColor: errorText ? errorColor : whiteTransparent(0.4) }]}
      >
        <View aria-hidden pointerEvents="none" style={styles.labelPlace}>
          <LocalizedText textKey={placeholder} style={[styles.label, styleGoTop(isFocused || !!text)]} />
        </View>
        <TextInput
          {...inputProps}
          ref={input}
          value={text}
          returnKeyType={returnKeyType}
          secureTextEntry={secureTextEntry && !isRevealed}
          onFocus={() => setIsFocused(true)}
          onBlur={endEditing}
          {...testProps(placeholder, translate(placeholder))}
          style={styles.input}
        />
        {secureTextEntry && (
          <Pressable
            role="switch"
            aria-checked={isRevealed}
            aria-label={translate(placeholder)}
            onPress={() => setIsRevealed((wasRevealed) => !wasRevealed)}
          >
            <HitSlop />
            <Image source={getEye(!isRevealed)} style={styles.eye} />
          </Pressable>
        )}
      </Pressable>
      {errorText !== '' && <AnnouncedText textKey={errorText} style={[styles.error, { color: errorColor }]} />}
    </View>
  );
}

/**
 * Returns the style of the label. The label is in the middle of an empty field, and moves up when the field has the
 * focus or a text.
 */
const styleGoTop = (isRaised: boolean) => (isRaised ? styles.raisedLabel : styles.restingLabel);

const styles = StyleSheet.create({
  field: { width: widthPercentageToDP(328, 328), marginTop: 16 },
  frame: {
    height: 55,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
  },
  labelPlace: { position: 'absolute', top: 0, bottom: 0, left: 12, right: 12 },
  label: { fontFamily: Fonts.main.regular, color: whiteTransparent(0.7) },
  raisedLabel: { fontSize: 12, marginTop: 4 },
  restingLabel: { fontSize: 16, marginTop: 'auto', marginBottom: 'auto' },
  input: {
    flex: 1,
    height: '100%',
    paddingTop: 16,
    paddingBottom: 0,
    fontFamily: Fonts.main.regular,
    fontSize: 16,
    color: COLOR.WHITE,
    outlineWidth: 0,
  },
  eye: { width: 24, height: 24 },
  error: { marginTop: 4, fontFamily: Fonts.main.regular, fontSize: 12 },
});
