import { numeralWidth } from 'src/components/tiles/content/tileLayout';
import type { CardGeometry } from 'src/config/types';
import { widthPercentageToDP } from 'src/platform/screen/scaling';

type RowGeometry = Partial<Pick<CardGeometry, 'width' | 'marginRight'>>;

/** The distance from the start of one tile to the start of the next. */
export const snapInterval = ({ width = 0, marginRight }: RowGeometry = {}) =>
  width + (marginRight || widthPercentageToDP(8));

/**
 * Returns the scroll offsets at which a row may stop. 0 is left out, because lists can always stop at their start. In a
 * top ten, each tile is wider, because its rank stands beside the picture.
 */
export function calculateSnapOffsets(items: readonly unknown[], moduleStyle?: RowGeometry, isTopTen = false): number[] {
  let end = 0;
  return items.map((_, index) => {
    end += snapInterval(moduleStyle) + (isTopTen ? numeralWidth(index) : 0);
    return end;
  });
}
