import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { fontScale } from '../screen/scaling';
import type { FittedTextProps } from './types';

/** The height of a capital letter in the client's font, as a share of the font size. */
const CAPITAL_SHARE = 0.714;

/**
 * Shrinks a text until it fits. If that would make it smaller than `minimumFontScale` allows, the text gets the
 * smallest allowed size and is cut off. We check this ourselves, because React Native ignores `minimumFontScale` and
 * shrinks a text down to 4 points.
 */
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

/**
 * A single line of text that shrinks if it doesn't fit. Because of the `key`, each new text starts in its full size.
 */
export const FittedText = (text: FittedTextProps) => <ShrinkingText key={String(text.children)} {...text} />;
