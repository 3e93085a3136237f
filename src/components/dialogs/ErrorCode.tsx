import type { StyleProp, TextStyle } from 'react-native';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';

export function ErrorCode({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  return (
    <StyledText category="body1" color="high_contrast" style={style}>
      <LocalizedText textKey={text} />
    </StyledText>
  );
}
