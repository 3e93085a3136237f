/**
 * The brand's name. All strokes have the same width, and all round letters are based on the same circle. The dot can
 * have another colour.
 */
export const WORDMARK = { width: 420, height: 104 };

const letters = [
  'M4 12H66M35 12V98', // T
  'M98 66m-25.5 0a25.5 25.5 0 1 0 51 0a25.5 25.5 0 1 0-51 0M123.5 34V98', // a
  'M233 66m-25.5 0a25.5 25.5 0 1 0 51 0a25.5 25.5 0 1 0-51 0', // o
  'M280 34V98M280 68A27 27 0 0 1 306 40.5', // r
  'M327 34V98', // i
  'M354 34V98M354 66A25.5 25.5 0 0 1 405 66V98', // n
];

/**
 * The letter v is a filled shape. The ends of its diagonal strokes must be horizontal, which isn't possible with a
 * line.
 */
const v = 'M139.5 34h14.5L169.5 79 185 34h14.5L176.5 98h-14z';

export const wordmark = (colour: string, dotColour = colour) =>
  `<path d="${letters.join('')}" fill="none" stroke="${colour}" stroke-width="13" /><path d="${v}" fill="${colour}"/>` +
  `<circle cx="327" cy="14" r="9" fill="${dotColour}"/>`;
