import { Text, type TextProps } from 'react-native';
import { translateTitle } from 'src/services/locale/translationSetup';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { KnownKey } from 'src/translations/keys/TextKey';
import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';

interface LocalizedTextProps<Key extends string> extends Omit<TextProps, 'children'> {
  /** A text key, or the text itself: a key without a translation is shown as it is. */
  textKey: KnownKey<Key>;
  /** The text is a title of the configuration: see `translateTitle`. */
  isTitle?: boolean;
  replaceValues?: PlaceholderValues;
  appendText?: string;
}

export function LocalizedText<const Key extends string>({
  textKey,
  isTitle = false,
  replaceValues,
  appendText = '',
  ...textProps
}: LocalizedTextProps<Key>) {
  const translate = useTranslate();
  return (
    <Text {...textProps}>
      {fillPlaceholders(isTitle ? translateTitle(textKey) : translate(textKey), replaceValues)}
      {appendText}
    </Text>
  );
}
