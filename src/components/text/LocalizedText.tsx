import { Text, type TextProps } from 'react-native';
import { useTranslate } from 'src/services/locale/useTranslate';
import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';

interface LocalizedTextProps extends Omit<TextProps, 'children'> {
  /** A finished text may stand here too: what no dictionary holds is shown as it is. */
  textKey: string;
  replaceValues?: PlaceholderValues;
  appendText?: string;
}

export function LocalizedText({ textKey, replaceValues, appendText = '', ...textProps }: LocalizedTextProps) {
  const translate = useTranslate();
  return (
    <Text {...textProps}>
      {fillPlaceholders(translate(textKey), replaceValues)}
      {appendText}
    </Text>
  );
}
