import { useState } from 'react';
import type { TextProps } from 'react-native';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { StyledText } from 'src/components/text/StyledText';

/** Shows a text that animations work out. Only this text is drawn anew when it changes. */
export function SharedText({ text, ...textProps }: Omit<TextProps, 'children'> & { text?: SharedValue<string> }) {
  const [shown, setShown] = useState('');
  useAnimatedReaction(
    () => text?.value ?? '',
    (next, last) => {
      if (next !== last) scheduleOnRN(setShown, next);
    },
    [text],
  );
  return <StyledText {...textProps}>{shown}</StyledText>;
}
