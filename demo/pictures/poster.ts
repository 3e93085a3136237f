import { createRandom, pick } from '../catalogue/random';
import type { Font } from './font';
import { type Canvas, drawScene } from './scene';
import { fonts, wrap } from './text';

/** The small line above the words says what kind of thing it is. */
type Lettering = { id: string; title: string; genres: string[] };

type Face = { font: Font; capitals: boolean; centred: boolean };

const faces: Face[] = [
  { font: fonts.extraBold, capitals: false, centred: false },
  { font: fonts.semiBold, capitals: false, centred: true },
  { font: fonts.bold, capitals: true, centred: true },
  { font: fonts.regular, capitals: true, centred: false },
];

function lettering({ width, height }: Canvas, { title, genres, id }: Lettering): string {
  const { font, capitals, centred } = pick(createRandom(`face ${id}`), faces);
  const upright = height > width;
  const middle = centred && upright;
  const margin = width * (upright ? 0.08 : 0.05);
  const widest = upright ? width - 2 * margin : width * 0.62;
  const text = capitals ? title.toUpperCase() : title;
  const size = Math.min(height * (upright ? 0.085 : 0.135), widest / Math.max(...text.split(' ').map(font.width)));
  const lines = wrap(text, widest / size, font);
  // Clients shade the lower edge, where they draw progress and icons.
  const bottom = height * (upright ? 0.68 : 0.66);
  const place = (line: string, { width: widthOf }: Font, lineSize: number) =>
    middle ? (width - widthOf(line) * lineSize) / 2 : margin;
  const rows = lines.map((line, index) => {
    const y = Math.round(bottom - (lines.length - 1 - index) * size * 1.06);
    return font.draw(line, { x: place(line, font, size), y, size });
  });
  const small = height * (upright ? 0.026 : 0.05);
  const kinds = genres.join(' · ');
  const genreY = Math.round(bottom - (lines.length - 1) * size * 1.06 - size * 0.95);
  return [
    '<defs><linearGradient id="shade" x2="0" y2="1"><stop offset=".2" stop-opacity="0"/><stop offset=".6" stop-opacity=".6"/><stop offset="1" stop-opacity=".7"/></linearGradient></defs>',
    `<rect width="${width}" height="${height}" fill="url(#shade)"/>`,
    `<g fill="#fff">${rows.join('')}</g>`,
    `<g fill="#fff" opacity=".8">${fonts.semiBold.draw(kinds, { x: place(kinds, fonts.semiBold, small), y: genreY, size: small })}</g>`,
  ].join('');
}

/** `seed` decides the landscape, so that the episodes of a series differ; a title is written where one is given. */
export function drawPoster(canvas: Canvas, seed: string, bright: boolean, title?: Lettering): string {
  const { width, height } = canvas;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawScene(canvas, seed, bright)}${title ? lettering(canvas, title) : ''}</svg>`;
}
