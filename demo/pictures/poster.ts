import { createRandom, pick } from '../catalogue/random';
import { type Canvas, drawScene } from './scene';
import { escapeMarkup, textWidth, wrap } from './text';

/** The small line above the words says what kind of thing it is. */
type Lettering = { id: string; title: string; genres: string[] };

type Face = { font: string; weight: number; capitals: boolean; centred: boolean };

const sans = 'Open Sans,Segoe UI,Roboto,Helvetica,Arial,sans-serif';
const serif = 'Georgia,Times New Roman,serif';

const faces: Face[] = [
  { font: sans, weight: 800, capitals: false, centred: false },
  { font: serif, weight: 700, capitals: false, centred: true },
  { font: sans, weight: 700, capitals: true, centred: true },
  { font: serif, weight: 400, capitals: true, centred: false },
];

function lettering({ width, height }: Canvas, { title, genres, id }: Lettering): string {
  const { font, weight, capitals, centred } = pick(createRandom(`face ${id}`), faces);
  const upright = height > width;
  const middle = centred && upright;
  const margin = width * (upright ? 0.08 : 0.05);
  const widest = upright ? width - 2 * margin : width * 0.62;
  const text = capitals ? title.toUpperCase() : title;
  const size = Math.min(height * (upright ? 0.085 : 0.135), widest / Math.max(...text.split(' ').map(textWidth)));
  const lines = wrap(text, widest / size);
  // Clients shade the lower edge, where they draw progress and icons.
  const bottom = height * (upright ? 0.68 : 0.66);
  const x = Math.round(middle ? width / 2 : margin);
  const rows = lines.map((line, index) => {
    const y = Math.round(bottom - (lines.length - 1 - index) * size * 1.06);
    return `<text x="${x}" y="${y}">${escapeMarkup(line)}</text>`;
  });
  const small = height * (upright ? 0.026 : 0.05);
  const genreY = Math.round(bottom - (lines.length - 1) * size * 1.06 - size * 0.95);
  return [
    '<defs><linearGradient id="shade" x2="0" y2="1"><stop offset=".2" stop-opacity="0"/><stop offset=".6" stop-opacity=".6"/><stop offset="1" stop-opacity=".7"/></linearGradient></defs>',
    `<rect width="${width}" height="${height}" fill="url(#shade)"/>`,
    `<g fill="#fff" font-family="${font}" font-weight="${weight}" font-size="${Math.round(size)}"${middle ? ' text-anchor="middle"' : ''}>`,
    ...rows,
    `<text x="${x}" y="${genreY}" font-family="${sans}" font-weight="600" font-size="${Math.round(small)}" opacity=".8">${escapeMarkup(genres.join(' · '))}</text></g>`,
  ].join('');
}

/** `seed` decides the landscape, so that the episodes of a series differ; a title is written where one is given. */
export function drawPoster(canvas: Canvas, seed: string, bright: boolean, title?: Lettering): string {
  const { width, height } = canvas;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawScene(canvas, seed, bright)}${title ? lettering(canvas, title) : ''}</svg>`;
}
