import { portraitAspectRatio } from 'src/platform/screen/scaling';

export type TileResizeMode = 'contain' | 'cover';

/**
 * Returns the number as a text that is cut off after the given number of decimals, and not rounded. Returns undefined
 * for NaN.
 */
export const getNumberWithFixedDecimalWithoutRounding = (value: number, decimals: number): string | undefined =>
  String(value).match(new RegExp(`^-?\\d+(?:.\\d{0,${decimals}})?`))?.[0];

/**
 * Calls `setResizeMode` with "cover", so that the picture fills its box. For a picture with the proportions of a
 * poster, it does nothing, because posters are shown whole.
 */
export function checkResizeModeForPortrait(
  width: number,
  height: number,
  setResizeMode: (mode: TileResizeMode) => void,
): void {
  const cut = (ratio: number) => getNumberWithFixedDecimalWithoutRounding(ratio, 2);
  if (cut(width / height) !== cut(portraitAspectRatio)) setResizeMode('cover');
}
