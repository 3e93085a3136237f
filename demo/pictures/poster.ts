import { createRandom, pick } from '../catalogue/random';
import type { Font } from './font';
import { type Canvas, drawScene } from './scene';
import { fonts, wrap } from './text';

type Picture = {
  /** Decides the landscape, so that the episodes of a series differ. */
  seed: string;
  genre: string;
  /** What is written on it, if anything; `id` decides how. */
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

/** Below the words of an upright picture, behind those at the left of a wide one. */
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
  // Some tiles are narrower than the picture and cut its sides.
  const margin = width * (upright ? 0.11 : 0.05);
  const widest = upright ? width - 2 * margin : width * 0.5;
  const text = capitals ? title.toUpperCase() : title;
  let size = Math.min(height * (upright ? 0.092 : 0.15), widest / Math.max(...text.split(' ').map(font.width)));
  let lines = wrap(text, widest / size, font);
  // Clients put a marker such as "Now" into the upper left corner of a wide tile.
  while (!upright && lines.length > 3) {
    size *= 0.95;
    lines = wrap(text, widest / size, font);
  }
  // Clients shade the lower edge of a tile, where they draw progress and icons, but not of a gallery's large picture.
  const bottom = height * (upright ? (width > 1000 ? 0.86 : 0.74) : 0.69);
  const rows = lines.map((line, index) => {
    const x = centred && upright ? (width - font.width(line) * size) / 2 : margin;
    return font.draw(line, { x, y: Math.round(bottom - (lines.length - 1 - index) * size * 1.08), size });
  });
  return `${shade({ width, height })}<g fill="#fff">${rows.join('')}</g>`;
}

export function drawPoster(canvas: Canvas, { seed, genre, lettering }: Picture): string {
  const { width, height } = canvas;
  // Clients write on the left of a backdrop themselves. A banner, wider still, loses both its sides on phones.
  const isBackdrop = width > 2000 && width < 2 * height;
  const focus = isBackdrop || (lettering && width > height) ? 0.72 : 0.5;
  const words = lettering ? write(canvas, lettering) : isBackdrop ? shade(canvas, 0.4) : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawScene(canvas, seed, genre, focus)}${words}</svg>`;
}
