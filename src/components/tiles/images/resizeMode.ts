import { portraitAspectRatio } from 'src/platform/screen/scaling';

export type TileResizeMode = 'contain' | 'cover';

/** The number's text, cut and not rounded; nothing for what is no number. */
export const getNumberWithFixedDecimalWithoutRounding = (value: number, decimals: number): string | undefined =>
  String(value).match(new RegExp(`^-?\\d+(?:.\\d{0,${decimals}})?`))?.[0];

/** Pictures in a poster's proportions are shown whole; all others fill their box. */
export function checkResizeModeForPortrait(
  width: number,
  height: number,
  setResizeMode: (mode: TileResizeMode) => void,
): void {
  const cut = (ratio: number) => getNumberWithFixedDecimalWithoutRounding(ratio, 2);
  if (cut(width / height) !== cut(portraitAspectRatio)) setResizeMode('cover');
}
