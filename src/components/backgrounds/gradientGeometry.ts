const opaque = 'FF';
const transparent = '00';

/** Adds the opacity, as two hexadecimal digits, to a #RRGGBB colour. */
export const getColorWithOpacity = (color: string, alphaDigits: string) => `${color}${alphaDigits}`;

/** The direction of a gradient from top to bottom. Despite its name, it is used on tablets, too. */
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
 * The page's colour fades diagonally, from the corner with the texts into the picture. There are many stops, so that no
 * edges are visible.
 */
export const tabletGradient = {
  start: { x: 0.1, y: 0.1 },
  end: { x: 1, y: 1 },
  locations: tabletStops.map(([, location]) => location),
} as const;

export const tabletGradientColors = (color: string) => tabletStops.map(([alpha]) => getColorWithOpacity(color, alpha));

export const fadeIn = (color: string) => [getColorWithOpacity(color, transparent), getColorWithOpacity(color, opaque)];
