import { createRandom, pick } from '../catalogue/random';
import type { Font } from './font';
import { type Canvas, drawScene } from './scene';
import { fonts, wrap } from './text';

type Picture = {
  /** The same seed always gives the same landscape. Each episode of a series has a seed of its own. */
  seed: string;
  genre: string;
  /** The title on the picture, if it has one. `id` determines the style of the letters. */
  lettering?: { id: string; title: string };
};

type Face = { font: Font; capitals: boolean; centred: boolean };

const faces: Face[] = [
  { font: fonts.extraBold, capitals: false, centred: false },
  { font: fonts.semiBold, capitals: false, centred: true },
  { font: fonts.extraBold, capitals: true, centred: true },
  { font: fonts.regular, capitals: true, centred: false },
  { font: fonts.bold, capitals: true, centred: false },
];

/** These heights are multiples of the font size. */
const LINE_HEIGHT = 1.08;
const CAPITAL_HEIGHT = 0.72;

/** A dark gradient behind the title: at the bottom of an upright picture, and on the left of a wide one. */
function shade({ width, height }: Canvas, opacity = 0.75): string {
  const upright = height > width;
  const direction = upright ? 'x2="0" y2="1"' : 'y1=".8" x2=".75" y2=".3"';
  const stops = upright
    ? '<stop offset=".4" stop-opacity="0"/><stop offset=".75" stop-opacity=".65"/>'
    : `<stop stop-opacity="${opacity}"/><stop offset="1" stop-opacity="0"/>`;
  return `<defs><linearGradient id="shade" ${direction}>${stops}</linearGradient></defs><rect width="${width}" height="${height}" fill="url(#shade)"/>`;
}

function write({ width, height }: Canvas, { title, id }: { id: string; title: string }): string {
  const { font, capitals, centred } = pick(createRandom(`face ${id}`), faces);
  const upright = height > width;
  // Tiles that are narrower than the picture cut off its sides, so the title keeps a distance from them.
  const margin = width * (upright ? 0.11 : 0.05);
  const maxWidth = upright ? width - 2 * margin : width * 0.5;
  const text = capitals ? title.toUpperCase() : title;
  let size = Math.min(height * (upright ? 0.092 : 0.15), maxWidth / Math.max(...text.split(' ').map(font.width)));
  let lines = wrap(text, maxWidth / size, font);
  // The client shows progress and icons at the bottom of tiles, so the title ends above them. It shows neither on a
  // gallery's large upright pictures, so their title can be lower.
  const bottom = height * (upright ? (width > 1000 ? 0.86 : 0.74) : 0.69);
  // On an upright picture, the title begins below the subject. On a wide one, it begins below the upper left corner,
  // where the client shows a badge such as "Now".
  const top = height * (upright ? 0.5 : 0.22);
  while (bottom - ((lines.length - 1) * LINE_HEIGHT + CAPITAL_HEIGHT) * size < top) {
    size *= 0.95;
    lines = wrap(text, maxWidth / size, font);
  }
  const rows = lines.map((line, index) => {
    const x = centred && upright ? (width - font.width(line) * size) / 2 : margin;
    return font.draw(line, { x, y: Math.round(bottom - (lines.length - 1 - index) * size * LINE_HEIGHT), size });
  });
  return `${shade({ width, height })}<g fill="#fff">${rows.join('')}</g>`;
}

export function drawPoster(canvas: Canvas, { seed, genre, lettering }: Picture): string {
  const { width, height } = canvas;
  // A background picture has its subject on the right, because the client shows text on the left. A banner has its
  // subject in the middle, because phones cut off the banner's sides. Both are very wide, but only a banner is at least
  // twice as wide as high.
  const isBackdrop = width > 2000 && width < 2 * height;
  const focus = isBackdrop || (lettering && width > height) ? 0.72 : 0.5;
  const words = lettering ? write(canvas, lettering) : isBackdrop ? shade(canvas, 0.4) : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawScene(canvas, seed, genre, focus)}${words}</svg>`;
}
