import { createIcon, type Icon } from './createIcon';

/** The digits as strokes. They are 7.5 high. The coordinates start at the upper left corner of the digit. */
const signs: Record<string, { width: number; path: string }> = {
  0: { width: 4.5, path: 'm2.25 0a2.25 2.25 0 0 1 2.25 2.25v3a2.25 2.25 0 0 1-4.5 0v-3a2.25 2.25 0 0 1 2.25-2.25z' },
  1: { width: 2, path: 'm0 1.4 2-1.4v7.5' },
  2: { width: 4.5, path: 'm.1 2.1a2.15 2.15 0 1 1 3.7 1.5l-3.7 3.9h4.4' },
  3: { width: 4.5, path: 'm.2 0h4l-2.3 2.9a2.3 2.3 0 1 1-1.9 3.6' },
  4: { width: 4.5, path: 'm3.3 7.5v-7.5l-3.3 5.4h4.5' },
  5: { width: 4.5, path: 'm4 0h-3.5l-.3 3.3a2.4 2.4 0 1 1 0 3.4' },
  6: { width: 4.5, path: 'm3.2 0-2.8 4.2a2.25 2.25 0 1 0 1.85-1.1' },
  7: { width: 4.5, path: 'm0 0h4.5l-2.9 7.5' },
  8: {
    width: 4.5,
    path: 'm2.25 3.4a1.7 1.7 0 1 0 0-3.4 1.7 1.7 0 1 0 0 3.4 2.05 2.05 0 1 0 0 4.1 2.05 2.05 0 1 0 0-4.1z',
  },
  9: { width: 4.5, path: 'm1.3 7.5 2.8-4.2a2.25 2.25 0 1 0-1.85 1.1' },
  '+': { width: 3, path: 'm0 4h3m-1.5-1.5v3' },
};

const SIGN_GAP = 2.2;
const FRAME = 'M4.75 4h14.5a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3H4.75a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3z';

function createRatingIcon(label: string): Icon {
  const drawn = [...label].map((sign) => signs[sign]!);
  const width = drawn.reduce((sum, sign) => sum + sign.width + SIGN_GAP, -SIGN_GAP);
  let x = (24 - width) / 2;
  let line = FRAME;
  for (const sign of drawn) {
    line += `M${x.toFixed(2)} 8.25${sign.path}`;
    x += sign.width + SIGN_GAP;
  }
  return createIcon({ line });
}

const ratingIcons: ReadonlyMap<unknown, Icon> = new Map([
  ...Array.from({ length: 19 }, (_, level) => [level, createRatingIcon(String(level))] as const),
  // In the back end, level 99 means "for adults only".
  [99, createRatingIcon('18+')],
]);

export const getParentalRatingIcon = (rating: unknown): Icon | undefined => ratingIcons.get(rating);
