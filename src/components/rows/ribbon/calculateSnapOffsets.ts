import type { CardGeometry } from 'src/config/types';
import { widthPercentageToDP } from 'src/platform/screen/scaling';

type RowGeometry = Partial<Pick<CardGeometry, 'width' | 'marginRight'>>;

/** From the start of one tile to the start of the next. */
export const pitchOf = ({ width = 0, marginRight }: RowGeometry = {}) =>
  width + (marginRight || widthPercentageToDP(8));

/** Where a row may come to rest, its beginning aside. */
export const calculateSnapOffsets = (items: readonly unknown[], moduleStyle?: RowGeometry) =>
  items.map((_, index) => (index + 1) * pitchOf(moduleStyle));
