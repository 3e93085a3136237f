import type { TextProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { StyledText } from 'src/components/text/StyledText';
import { useShown } from '../labels/useShown';

/** Shows the current text of a shared value. */
export const SharedText = ({ text, ...textProps }: Omit<TextProps, 'children'> & { text?: SharedValue<string> }) => (
  <StyledText {...textProps}>{useShown(text, '')}</StyledText>
);
