import { between, createRandom, pick } from '../catalogue/random';
import { isNight, type Palette, palettesFor } from './palettes';
import { drawSubject } from './subjects';

export type Canvas = { width: number; height: number };
type Random = () => number;
type Layer = (canvas: Canvas, random: Random, level: number, depth: number) => string;

const round = (value: number) => Math.round(value * 10) / 10;

/**
 * The top of the ground on which the subject stands, as a share of the height. It is higher in upright pictures, which
 * have their title below. A gallery's large upright pictures have it lower than posters.
 */
const groundOf = ({ width, height }: Canvas) => (height <= width ? 0.62 : width > 1000 ? 0.55 : 0.47);

/** Draws mountains over the whole width, filled down to the bottom. */
const mountains: Layer = ({ width, height }, random, level, depth) => {
  const steps = between(random, 5, 9);
  const points = Array.from({ length: steps + 1 }, (_, index) => {
    const lift = (index % 2 ? 1 : 0.3) * (0.26 - depth * 0.07) * (0.55 + random() * 0.6);
    return `${round((index / steps) * width)} ${round((level - lift) * height)}`;
  });
  return `M0 ${height}L${points.join('L')}L${width} ${height}Z`;
};

const hills: Layer = ({ width, height }, random, level) => {
  const top = (level - 0.03) * height;
  const swing = height * (0.03 + random() * 0.06);
  return `M0 ${height}V${round(top)}C${round(width * 0.25)} ${round(top - swing * 2)} ${round(width * 0.4)} ${round(top + swing)} ${round(width * 0.6)} ${round(top)}S${round(width * 0.9)} ${round(top - swing)} ${width} ${round(top + swing / 2)}V${height}Z`;
};

const forest: Layer = ({ width, height }, random, level) => {
  const step = height * 0.03;
  let line = `M0 ${height}V${round(level * height)}`;
  for (let x = 0; x < width; x += step) {
    const tall = height * (0.04 + random() * 0.08);
    line += `l${round(step / 2)} ${round(-tall)}l${round(step / 2)} ${round(tall)}`;
  }
  return `${line}V${height}Z`;
};

function stars({ width, height }: Canvas, random: Random): string {
  const dots = Array.from({ length: 40 }, () => `M${round(random() * width)} ${round(random() * height * 0.5)}h0`);
  return `<path d="${dots.join('')}" stroke="#fff" stroke-width="${round(height / 320)}" stroke-linecap="round" opacity=".7"/>`;
}

/** Two curtains of light that fade towards the top. */
function northernLights({ width, height }: Canvas, random: Random): string {
  const curtain = () => {
    const y = height * (0.22 + random() * 0.2);
    const sway = height * (0.06 + random() * 0.08);
    const tall = height * 0.26;
    const wave = `${round(width * 0.3)} ${round(y - sway)} ${round(width * 0.6)} ${round(y + sway * 2)}`;
    const back = `${round(width * 0.6)} ${round(y + sway * 2 - tall)} ${round(width * 0.3)} ${round(y - sway - tall)}`;
    return `<path fill="url(#curtain)" d="M0 ${round(y + sway)}C${wave} ${width} ${round(y - sway)}V${round(y - sway - tall)}C${back} 0 ${round(y + sway - tall)}Z"/>`;
  };
  return curtain() + curtain();
}

function water(canvas: Canvas, random: Random, { light }: Palette): string {
  const { width, height } = canvas;
  const level = groundOf(canvas);
  const glints = Array.from({ length: 24 }, () => {
    const y = height * (level + 0.02 + random() * 0.36);
    return `M${round(random() * width)} ${round(y)}h${round(width * (0.03 + random() * 0.1))}`;
  });
  return `<path fill="url(#deep)" d="M0 ${round(height * level)}H${width}V${height}H0Z"/><path d="${glints.join('')}" stroke="${light}" stroke-width="${round(height / 300)}" opacity=".35"/>`;
}

/** The sun or moon: either small and high, or large and behind the subject. */
function disc(canvas: Canvas, random: Random, focus: number, { light }: Palette): string {
  const { width, height } = canvas;
  const isLarge = random() < 0.4;
  const radius = Math.min(width, height) * (isLarge ? 0.26 : 0.05 + random() * 0.05);
  const x = round(width * (isLarge ? focus : 0.12 + random() * 0.76));
  const y = round(height * (isLarge ? groundOf(canvas) - 0.2 : 0.14 + random() * 0.14));
  return `<circle cx="${x}" cy="${y}" r="${round(radius * (isLarge ? 1.8 : 4))}" fill="url(#glow)"/><circle cx="${x}" cy="${y}" r="${round(radius)}" fill="${light}" opacity="${isLarge ? 0.85 : 1}"/>`;
}

/**
 * Draws a landscape with a subject. The same seed gives the same picture in every size. `focus` is the subject's
 * position from the left, as a share of the width.
 */
export function drawScene(canvas: Canvas, seed: string, genre: string, focus: number): string {
  const { width, height } = canvas;
  const level = groundOf(canvas);
  const random = createRandom(`scene ${seed}`);
  const palette = pick(random, palettesFor(genre));
  const [high, middle, low] = palette.sky;
  const sky =
    (isNight(palette) ? stars(canvas, random) : '') +
    (isNight(palette) && random() < 0.25 ? northernLights(canvas, random) : disc(canvas, random, focus, palette));
  const layer = genre === 'Kids' ? hills : pick(random, [mountains, mountains, hills, forest]);
  const far = [level - 0.04, level].map(
    (top, depth) => `<path fill="${palette.land[depth]}" d="${layer(canvas, random, top, depth)}"/>`,
  );
  const subject = drawSubject(random, genre, palette);
  const isWater = subject.ground === 'water' || (subject.ground === 'either' && random() < 0.5);
  const ground = isWater
    ? water(canvas, random, palette)
    : `<path fill="${palette.land[1]}" d="${hills(canvas, random, level + 0.03, 2)}"/>`;
  const size = Math.min(height * 0.4, width * 0.48) / 100;
  const standing = `<g transform="translate(${round(width * focus)} ${round(height * (level + 0.02))}) scale(${size.toFixed(3)})">${subject.markup}</g>`;
  return [
    `<defs><linearGradient id="sky" x2="0" y2="${level + 0.04}"><stop stop-color="${high}"/><stop offset=".6" stop-color="${middle}"/><stop offset="1" stop-color="${low}"/></linearGradient>`,
    `<linearGradient id="curtain" x2="0" y2="1"><stop offset=".1" stop-color="#4fe0a8" stop-opacity="0"/><stop offset=".9" stop-color="#7bf5c4" stop-opacity=".5"/><stop offset="1" stop-color="#7bf5c4" stop-opacity="0"/></linearGradient>`,
    `<linearGradient id="deep" x2="0" y2="1"><stop stop-color="${middle}"/><stop offset="1" stop-color="${palette.land[2]}"/></linearGradient>`,
    `<radialGradient id="glow"><stop stop-color="${palette.light}" stop-opacity=".5"/><stop offset="1" stop-color="${palette.light}" stop-opacity="0"/></radialGradient></defs>`,
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    sky,
    ...far,
    ...(subject.ground === 'behind' ? [standing, ground] : [ground, standing]),
  ].join('');
}
