import { WORDMARK, wordmark } from '../../tools/art/wordmark';
import { createRandom, pick } from '../catalogue/random';
import { fonts } from './text';

const marks = [
  '<path d="M8 46 28 12l20 34z"/>',
  '<circle cx="28" cy="29" r="19"/><circle cx="36" cy="23" r="15" fill="#0b1220" fill-opacity=".55"/>',
  '<path d="M8 36c10-16 18 10 28-4s12-8 12-8v24H8z"/>',
  '<rect x="9" y="10" width="38" height="38" rx="10"/><path d="m22 20 16 9-16 9z" fill="#fff"/>',
  '<path d="M28 8l6 14 15 1-12 10 4 15-13-8-13 8 4-15L7 23l15-1z"/>',
  '<path d="M8 12h10l20 22V12h10v34H38L18 24v22H8z"/>',
];

/** Logos are often shown no wider than a thumb: a sister channel goes by the last word of its name. */
function shortName(name: string): string {
  const last = name.split(' ').at(-1)!;
  return /^\+?\d+$/.test(last) ? name.charAt(0) + last : last;
}

/** White lettering beside a coloured mark, on nothing: logos stand on dark pages and on pictures. */
export function drawLogo(name: string, colour: string): string {
  const mark = pick(createRandom(`logo ${name.split(' ')[0]}`), marks);
  const text = shortName(name);
  const size = 40;
  const width = Math.ceil(52 + fonts.extraBold.width(text) * size);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="4 8 ${width} 46" width="${width * 4}" height="184"><g fill="${colour}">${mark}</g><g fill="#fff">${fonts.extraBold.draw(text, { x: 54, y: 43, size })}</g></svg>`;
}

/** The operator's own lettering, as the client's splash and placeholders have it, with the air that a header wants. */
export function drawBrand(): string {
  const air = 22;
  const height = WORDMARK.height + 2 * air;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${-air} ${WORDMARK.width} ${height}" width="${WORDMARK.width}" height="${height}">${wordmark('#fff', '#fd6100')}</svg>`;
}
