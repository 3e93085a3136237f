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

/**
 * Returns the last word of the channel's name, because logos are often very small. If that is a number, the first
 * letter of the name comes before it: "Norrsken 1" becomes "N1".
 */
function shortName(name: string): string {
  const last = name.split(' ').at(-1)!;
  return /^\+?\d+$/.test(last) ? name.charAt(0) + last : last;
}

const SIZE = 40;
/** The logos in the guide are very small. Text that is wider than this would be too small to read beside a symbol. */
const MAX_WIDTH_BESIDE_SYMBOL = 3 * SIZE;

const lettering = (text: string, x: number, y: number) =>
  `<g fill="#fff">${fonts.extraBold.draw(text, { x, y, size: SIZE })}</g>`;

/**
 * Draws a channel's logo with white letters and a transparent background, because logos are shown on dark pages and on
 * pictures.
 */
export function drawLogo(name: string, colour: string): string {
  const text = shortName(name);
  const textWidth = fonts.extraBold.width(text) * SIZE;
  const isLong = textWidth > MAX_WIDTH_BESIDE_SYMBOL;
  const width = Math.ceil(isLong ? 0.8 * textWidth : textWidth + 48);
  const mark = pick(createRandom(`logo ${name.split(' ')[0]}`), marks);
  const drawing = isLong
    ? `<g transform="scale(.8 .9)">${lettering(text, 0, 36)}</g><path fill="${colour}" d="M0 42h${width}v4H0z"/>`
    : `<g fill="${colour}" transform="translate(-4 -8)">${mark}</g>${lettering(text, 50, 35)}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 46" width="${width * 4}" height="184">${drawing}</svg>`;
}

/**
 * Draws the operator's logo, as it is on the client's splash screen, with some space above and below it for the header.
 */
export function drawBrand(): string {
  const air = 22;
  const height = WORDMARK.height + 2 * air;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${-air} ${WORDMARK.width} ${height}" width="${WORDMARK.width}" height="${height}">${wordmark('#fff', '#fd6100')}</svg>`;
}
