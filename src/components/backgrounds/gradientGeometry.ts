const opaque = 'FF';
const transparent = '00';

/** Adds the opacity, as two hexadecimal digits, to a #RRGGBB colour. */
export const getColorWithOpacity = (color: string, alphaDigits: string) => `${color}${alphaDigits}`;

/**
 * The direction from top to bottom. With the colours of `fadeIn`, the picture fades into the page's colour.
 */
export const mobileGradient = { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } } as const;

const tabletStops = [
  ['FF', 0.0052],
  ['FA', 0.0497],
  ['ED', 0.0942],
  ['DC', 0.1387],
  ['CB', 0.1833],
  ['AB', 0.2278],
  ['9F', 0.2723],
  ['88', 0.3168],
  ['77', 0.3613],
  ['66', 0.4058],
  ['55', 0.4503],
  ['44', 0.4948],
  ['33', 0.5394],
  ['22', 0.5839],
  ['15', 0.6284],
  ['10', 0.6729],
] as const;

/**
 * The direction from the upper left corner, where the texts are, to the lower right one. There are so many stops that
 * no step between two colours is visible.
 */
export const tabletGradient = {
  start: { x: 0.1, y: 0.1 },
  end: { x: 1, y: 1 },
  locations: tabletStops.map(([, location]) => location),
} as const;

export const tabletGradientColors = (color: string) => tabletStops.map(([alpha]) => getColorWithOpacity(color, alpha));

export const fadeIn = (color: string) => [getColorWithOpacity(color, transparent), getColorWithOpacity(color, opaque)];
