import { PixelRatio } from 'react-native';

/**
 * Returns styles for a text whose low line has no room for the lower ends of letters such as g and p. With large letters,
 * this happens in more lines, because Android enlarges a line less than the letters in it.
 *
 * A text cuts off what is outside its box. The padding makes the box higher, and the negative margin keeps the next line
 * in its place.
 */
export function roomForDescenders(points: number) {
  // Android only draws letters in the padding if it is a whole number of pixels.
  const room = PixelRatio.roundToNearestPixel(points);
  return { paddingBottom: room, marginBottom: -room };
}
