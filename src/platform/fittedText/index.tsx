import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { fontScale } from '../screen/scaling';
import type { FittedTextProps } from './types';

/** How high the client's font draws its capitals, as a share of its size. */
const CAPITAL_SHARE = 0.714;

/** React Native shrinks a text down to 4 points, whatever its smallest scale. One that gets too small is cut instead. */
function ShrinkingText({ minimumFontScale, style, ...text }: FittedTextProps) {
  const [isTooLong, setIsTooLong] = useState(false);
  const smallestSize = minimumFontScale * (StyleSheet.flatten(style)?.fontSize ?? 14);
  return (
    <Text
      {...text}
      style={[style, isTooLong && { fontSize: smallestSize }]}
      numberOfLines={1}
      adjustsFontSizeToFit={!isTooLong}
      onTextLayout={({ nativeEvent: { lines } }) => {
        const [line] = lines;
        if (line && line.capHeight < CAPITAL_SHARE * smallestSize * fontScale) setIsTooLong(true);
      }}
    />
  );
}

/** One line that gets smaller where it has no room. */
export const FittedText = (text: FittedTextProps) => <ShrinkingText key={String(text.children)} {...text} />;
