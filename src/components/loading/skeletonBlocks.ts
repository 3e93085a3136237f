import { designSizes } from 'src/platform/screen/designScale';

/** A placeholder in the measures of the design: left, top, width and height. */
type SkeletonBlock = readonly [x: number, y: number, width: number, height: number];

export const SkeletonLoadingTypes = {
  MODULAR: 'MODULAR',
  DETAIL: 'DETAIL',
  COLLECTION: 'COLLECTION',
  COLLECTION_PORTRAIT: 'COLLECTION_PORTRAIT',
} as const;
export type SkeletonLoadingTypes = keyof typeof SkeletonLoadingTypes;

interface Grid {
  left: number;
  top: number;
  width: number;
  height: number;
  columns: number;
  rows: number;
  gap: number;
  /** The height of the line of text below each card. Without it there is no such line. */
  caption?: number;
}

function grid({ left, top, width, height, columns, rows, gap, caption = 0 }: Grid): SkeletonBlock[] {
  const rowHeight = height + gap + (caption && caption + gap / 2);
  return Array.from({ length: columns * rows }, (_, index) => {
    const x = left + (index % columns) * (width + gap);
    const y = top + Math.floor(index / columns) * rowHeight;
    const card: SkeletonBlock = [x, y, width, height];
    return caption ? [card, [x, y + height + gap / 2, width * 0.6, caption] as const] : [card];
  }).flat();
}

/** A row of the page: its title, and below it cards that extend beyond the right edge of the screen. */
const row = (left: number, top: number, width: number, height: number, columns: number): SkeletonBlock[] => [
  [left, top, 120, 14],
  ...grid({ left, top: top + 26, width, height, columns, rows: 1, gap: 8 }),
];

const phone: Record<SkeletonLoadingTypes, SkeletonBlock[]> = {
  MODULAR: [[16, 48, 328, 184], ...row(16, 256, 156, 88, 3), ...row(16, 394, 104, 156, 4), ...row(16, 600, 156, 88, 3)],
  DETAIL: [
    [0, 0, 360, 203],
    [16, 223, 220, 24],
    [16, 259, 140, 12],
    [16, 287, 328, 40],
    [16, 343, 328, 12],
    [16, 363, 328, 12],
    [16, 383, 240, 12],
    ...row(16, 423, 156, 88, 3),
    ...row(16, 561, 156, 88, 3),
  ],
  COLLECTION: grid({ left: 16, top: 56, width: 160, height: 90, columns: 2, rows: 6, gap: 8, caption: 10 }),
  COLLECTION_PORTRAIT: grid({ left: 16, top: 56, width: 104, height: 156, columns: 3, rows: 4, gap: 8 }),
};

const tablet: Record<SkeletonLoadingTypes, SkeletonBlock[]> = {
  MODULAR: [[32, 48, 896, 240], ...row(32, 316, 212, 119, 5), ...row(32, 489, 212, 119, 5)],
  DETAIL: [
    [32, 72, 320, 32],
    [32, 120, 200, 14],
    [32, 154, 400, 12],
    [32, 176, 400, 12],
    [32, 198, 280, 12],
    [32, 236, 160, 40],
    [204, 236, 160, 40],
    ...row(32, 340, 212, 119, 5),
    ...row(32, 513, 212, 119, 5),
  ],
  COLLECTION: grid({ left: 32, top: 56, width: 212, height: 119, columns: 4, rows: 4, gap: 16, caption: 12 }),
  COLLECTION_PORTRAIT: grid({ left: 32, top: 56, width: 136, height: 204, columns: 6, rows: 3, gap: 16 }),
};

export const skeletonDesigns = {
  phone: { size: designSizes.phone, blocks: phone },
  tablet: { size: designSizes.tablet, blocks: tablet },
};
