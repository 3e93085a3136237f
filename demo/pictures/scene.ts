import { between, createRandom, pick } from '../catalogue/random';
import { brightPalettes, type Palette, palettes } from './palettes';

export type Canvas = { width: number; height: number };
type Random = () => number;

const round = (value: number) => Math.round(value * 10) / 10;

/** A skyline from the left edge to the right, closed along the bottom. */
function ridge({ width, height }: Canvas, random: Random, level: number, roughness: number, steps: number): string {
  const points = Array.from({ length: steps + 1 }, (_, index) => {
    const lift = (index % 2 === 0 ? 0.3 : 1) * roughness * (0.55 + random() * 0.6);
    return `${round((index / steps) * width)} ${round((level - lift) * height)}`;
  });
  return `M0 ${height}L${points.join('L')}L${width} ${height}Z`;
}

function hills({ width, height }: Canvas, random: Random, level: number): string {
  const top = level * height;
  const swing = height * (0.06 + random() * 0.08);
  return `M0 ${height}V${round(top)}C${round(width * 0.25)} ${round(top - swing * 2)} ${round(width * 0.4)} ${round(top + swing)} ${round(width * 0.6)} ${round(top)}S${round(width * 0.9)} ${round(top - swing)} ${width} ${round(top + swing / 2)}V${height}Z`;
}

function stars({ width, height }: Canvas, random: Random): string {
  const one = () => {
    const radius = round((0.4 + random()) * (width / 700));
    return `<circle cx="${round(random() * width)}" cy="${round(random() * height * 0.5)}" r="${radius}" opacity="${round(0.3 + random() * 0.7)}"/>`;
  };
  return `<g fill="#fff">${Array.from({ length: 46 }, one).join('')}</g>`;
}

function northernLights({ width, height }: Canvas, random: Random, { light, sky }: Palette): string {
  const band = (index: number) => {
    const y = height * (0.12 + index * 0.09 + random() * 0.05);
    const sway = height * 0.12;
    return `<path d="M${-width * 0.1} ${round(y + sway)}C${round(width * 0.3)} ${round(y - sway)} ${round(width * 0.6)} ${round(y + sway * 2)} ${round(width * 1.1)} ${round(y - sway)}" stroke="${index % 2 ? light : sky[2]}" stroke-width="${round(height * 0.07)}" opacity="0.28"/>`;
  };
  return `<g fill="none" filter="url(#soft)">${[0, 1, 2].map(band).join('')}</g>`;
}

function forest({ width, height }: Canvas, random: Random, { land }: Palette): string {
  const count = 26;
  const trees = Array.from({ length: count }, (_, index) => {
    const x = ((index + random() * 0.8) / count) * width;
    const tall = height * (0.09 + random() * 0.12);
    const half = tall * 0.2;
    const foot = height * 0.93;
    return `M${round(x - half)} ${round(foot)}L${round(x)} ${round(foot - tall)}L${round(x + half)} ${round(foot)}Z`;
  });
  return `<path fill="${land[2]}" d="${trees.join('')}M0 ${round(height * 0.92)}H${width}V${height}H0Z"/>`;
}

function cabin({ width, height }: Canvas, random: Random, { land, light }: Palette): string {
  const x = width * (0.2 + random() * 0.55);
  const y = height * 0.58;
  const size = Math.min(width, height) * 0.13;
  return `<path fill="${land[2]}" d="M${round(x)} ${round(y)}l${round(size * 0.6)} ${round(-size * 0.5)}l${round(size * 0.6)} ${round(size * 0.5)}v${round(size * 0.6)}h${round(-size * 1.2)}z"/><rect x="${round(x + size * 0.45)}" y="${round(y + size * 0.1)}" width="${round(size * 0.28)}" height="${round(size * 0.28)}" fill="${light}"/>`;
}

function lighthouse({ width, height }: Canvas, random: Random, { land, light }: Palette): string {
  const x = width * (0.6 + random() * 0.2);
  const tall = height * 0.3;
  const top = height * 0.45;
  const w = tall * 0.09;
  const beam = `<path fill="${light}" opacity="0.28" d="M${round(x)} ${round(top)}L${-width * 0.1} ${round(top - height * 0.16)}V${round(top + height * 0.05)}Z"/>`;
  return `${beam}<path fill="${land[2]}" d="M${round(x - w)} ${round(top)}h${round(w * 2)}l${round(w * 0.7)} ${round(tall)}h${round(-w * 3.4)}z"/><circle cx="${round(x)}" cy="${round(top)}" r="${round(w * 0.9)}" fill="${light}"/>`;
}

function water({ width, height }: Canvas, random: Random, { sky, light }: Palette): string {
  const glints = Array.from({ length: 22 }, () => {
    const y = height * (0.78 + random() * 0.2);
    const length = width * (0.03 + random() * 0.12);
    return `M${round(random() * width)} ${round(y)}h${round(length)}`;
  });
  return `<rect y="${round(height * 0.76)}" width="${width}" height="${round(height * 0.24)}" fill="${sky[1]}" opacity="0.75"/><path d="${glints.join('')}" stroke="${light}" stroke-width="${round(height / 320)}" opacity="0.4"/>`;
}

const foregrounds = [forest, cabin, lighthouse, water];

/** A landscape that belongs to the seed; the same one in every size. */
export function drawScene(canvas: Canvas, seed: string, bright: boolean): string {
  const random = createRandom(`scene ${seed}`);
  const palette = pick(random, bright ? brightPalettes : palettes);
  const [high, middle, low] = palette.sky;
  const { width, height } = canvas;
  const moon = { x: width * (0.18 + random() * 0.64), y: height * (0.2 + random() * 0.2) };
  const radius = Math.min(width, height) * (0.07 + random() * 0.09);
  const night = !bright && random() < 0.55;
  const foreground = pick(random, foregrounds)(canvas, random, palette);
  const far = bright
    ? [0.6, 0.7, 0.8].map((level) => hills(canvas, random, level))
    : [0.62, 0.72, 0.84].map((level, index) =>
        ridge(canvas, random, level, 0.24 - index * 0.06, between(random, 5, 11)),
      );
  return [
    `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${high}"/><stop offset=".55" stop-color="${middle}"/><stop offset=".85" stop-color="${low}"/></linearGradient>`,
    `<radialGradient id="glow"><stop stop-color="${palette.light}" stop-opacity=".55"/><stop offset="1" stop-color="${palette.light}" stop-opacity="0"/></radialGradient>`,
    `<filter id="soft"><feGaussianBlur stdDeviation="${round(height * 0.022)}"/></filter></defs>`,
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    night ? stars(canvas, random) + northernLights(canvas, random, palette) : '',
    `<circle cx="${round(moon.x)}" cy="${round(moon.y)}" r="${round(radius * 3.4)}" fill="url(#glow)"/>`,
    `<circle cx="${round(moon.x)}" cy="${round(moon.y)}" r="${round(radius)}" fill="${palette.light}"/>`,
    ...far.map((path, index) => `<path fill="${palette.land[index]}" d="${path}"/>`),
    foreground,
  ].join('');
}
