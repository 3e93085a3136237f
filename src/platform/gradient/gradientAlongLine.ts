/** A point in the view. `x` is a share of the view's width, and `y` a share of its height. */
interface Point {
  x: number;
  y: number;
}

export interface GradientLine {
  colors: readonly string[];
  /** The position of each colour on the line, from 0 to 1. By default, the colours are spaced evenly. */
  locations?: readonly number[];
  /** By default the middle of the upper edge. */
  start?: Point;
  /** By default the middle of the lower edge. */
  end?: Point;
  /** The view's width divided by its height. Only a diagonal line depends on it. */
  aspectRatio?: number;
}

/**
 * Converts a gradient between two points to the text of a CSS gradient, as `linearGradient` takes it. CSS only lets us
 * choose the angle of the line on which the colours lie: the line always runs through the middle of the view, and the
 * corners determine its length. So this also converts the colours' positions to positions on that line.
 */
export function gradientAlongLine({
  colors,
  locations,
  start = { x: 0.5, y: 0 },
  end = { x: 0.5, y: 1 },
  aspectRatio = 1,
}: GradientLine): string {
  const angle = Math.atan2((end.x - start.x) * aspectRatio, start.y - end.y);
  const right = Math.sin(angle) * aspectRatio;
  const down = -Math.cos(angle);
  const length = Math.abs(right) + Math.abs(down);
  const placeOf = ({ x, y }: Point) => 0.5 + ((x - 0.5) * right + (y - 0.5) * down) / length;

  const [from, to] = [placeOf(start), placeOf(end)];
  const stops = colors.map((color, index) => {
    const location = locations?.[index] ?? index / (colors.length - 1);
    return `${color} ${toFixed(100 * (from + location * (to - from)))}%`;
  });
  const degrees = ((angle * 180) / Math.PI + 360) % 360;
  return `${toFixed(degrees)}deg, ${stops.join(', ')}`;
}

const toFixed = (value: number) => Number(value.toFixed(2));
