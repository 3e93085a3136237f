import type { Title } from '../catalogue/library';
import { type Canvas, drawScene } from './scene';
import { escapeMarkup, textWidth, wrap } from './text';

const fonts = ['Georgia,Times New Roman,serif', 'Open Sans,Segoe UI,Roboto,Helvetica,Arial,sans-serif'];

function lettering({ width, height }: Canvas, { title, genres, id }: Title): string {
  const upright = height > width;
  const margin = width * (upright ? 0.08 : 0.05);
  const widest = upright ? width - 2 * margin : width * 0.62;
  const longestWord = Math.max(...title.split(' ').map(textWidth));
  const size = Math.min(height * (upright ? 0.085 : 0.125), widest / longestWord);
  const lines = wrap(title, widest / size);
  const bottom = height - margin - size * 0.5;
  const rows = lines.map((line, index) => {
    const y = Math.round(bottom - (lines.length - 1 - index) * size * 1.08);
    return `<text x="${Math.round(margin)}" y="${y}">${escapeMarkup(line)}</text>`;
  });
  const small = Math.max(size * 0.26, height * 0.02);
  const genreTop = Math.round(bottom - lines.length * size * 1.08 - small * 0.2);
  const font = fonts[id.length % fonts.length];
  return `<defs><linearGradient id="shade" x2="0" y2="1"><stop offset=".4" stop-opacity="0"/><stop offset="1" stop-opacity=".82"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#shade)"/><g fill="#fff" font-family="${font}" font-weight="700" font-size="${Math.round(size)}">${rows.join('')}<text x="${Math.round(margin)}" y="${genreTop}" font-size="${Math.round(small)}" letter-spacing="${Math.round(small * 0.18)}" opacity=".85">${escapeMarkup(genres.join(' · ').toUpperCase())}</text></g>`;
}

/** `seed` decides the landscape, so that the episodes of a series differ; a title is written where one is given. */
export function drawPoster(canvas: Canvas, seed: string, bright: boolean, title?: Title): string {
  const { width, height } = canvas;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawScene(canvas, seed, bright)}${title ? lettering(canvas, title) : ''}</svg>`;
}
