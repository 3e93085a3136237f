/**
 * The gradients that blend a picture into its page. They change slowly at both ends, because a linear gradient has a
 * visible edge.
 */
import { backgroundTransparent, hexColorToRGBA } from 'src/config/colors';

const alphas = [
  1, 0.9914, 0.9645, 0.9183, 0.8526, 0.7682, 0.6686, 0.5573, 0.4427, 0.3319, 0.2318, 0.1476, 0.0817, 0.0355, 0.0086, 0,
];
const locations = [
  0, 0.0086, 0.0355, 0.0817, 0.1476, 0.2318, 0.3319, 0.4427, 0.5573, 0.6686, 0.7682, 0.8526, 0.9183, 0.9645, 0.9914, 1,
];

/** The opacities of the shade that keeps texts and logos on a picture legible, from the darkest to transparent. */
export const shadeAlphas = alphas.map((alpha) => 0.7 * alpha);

/**
 * Returns the colours from the page's colour to transparent. Without a page colour they begin with the client's own
 * background.
 */
export const colorsWithHexCode = (hexColor?: string) =>
  alphas.map((alpha) => (hexColor ? hexColorToRGBA(hexColor, alpha) : backgroundTransparent(alpha)));

/** A gradient from the left edge, where the colour is solid, to the right. */
export const horizontalGradient = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 }, locations } as const;
/** A gradient from the bottom, where the colour is solid, to the top. */
export const verticalGradient = { start: { x: 0, y: 1 }, end: { x: 0, y: 0 }, locations } as const;

export const phoneBottomColors = [backgroundTransparent(0), backgroundTransparent(1)] as const;
export const phoneBottomLocations = [0, 1] as const;

const rightStops: readonly (readonly [location: number, alpha: number])[] = [
  [0, 0.7],
  [0.25, 0.69],
  [0.27, 0.66],
  [0.3, 0.6],
  [0.33, 0.55],
  [0.36, 0.5],
  [0.4, 0.44],
  [0.46, 0.4],
  [0.53, 0.33],
  [0.6, 0.3],
  [0.66, 0.23],
  [0.73, 0.14],
  [0.8, 0.08],
  [0.86, 0.03],
  [0.93, 0.008],
  [1, 0],
];

/** The colours of a gradient that stays dark over its first quarter, so that texts on it are legible. */
export const rightGradient = rightStops.map(([, alpha]) => backgroundTransparent(alpha));
export const rightLocations = rightStops.map(([location]) => location);
