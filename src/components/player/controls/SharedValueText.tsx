import type { TextProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { StyledText } from 'src/components/text/StyledText';
import { useSharedValueState } from '../labels/useSharedValueState';

/** Shows the current text of a shared value. */
export const SharedValueText = ({
  text,
  ...textProps
}: Omit<TextProps, 'children'> & { text?: SharedValue<string> }) => (
  <StyledText {...textProps}>{useSharedValueState(text, '')}</StyledText>
);
