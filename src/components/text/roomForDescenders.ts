import { PixelRatio } from 'react-native';

/**
 * Returns styles that make room for the lower ends of letters such as g and p. Without them, a text with a small line
 * height cuts these ends off. With large letters, this happens to other texts, too, because Android enlarges the line
 * height less than the letters.
 *
 * The padding makes the text's box higher, and the negative margin keeps the next line in its place.
 */
export function roomForDescenders(points: number) {
  // Android only draws letters in the padding if it is a whole number of pixels.
  const room = PixelRatio.roundToNearestPixel(points);
  return { paddingBottom: room, marginBottom: -room };
}
