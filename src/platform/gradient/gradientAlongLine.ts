/** A point by its shares of the width and the height. */
interface Point {
  x: number;
  y: number;
}

export interface GradientLine {
  colors: readonly string[];
  /** Where on the line each colour stands, from 0 to 1. They are evenly apart otherwise. */
  locations?: readonly number[];
  /** The middle of the upper edge otherwise. */
  start?: Point;
  /** The middle of the lower edge otherwise. */
  end?: Point;
  /** The view's width by its height. Only a slanting line depends on it. */
  aspectRatio?: number;
}

/**
 * Words a table as `linearGradient` takes it. There only the direction is free: the line always runs through the view's
 * middle, and is as long as it takes to reach the corners. So the colours move on it to where the table wants them.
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
