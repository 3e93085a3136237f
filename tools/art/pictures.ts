import { ICON_GRID, ICON_STROKE, type IconArt, type IconName, iconArt } from '../../src/components/images/iconArt';
import { WORDMARK, wordmark } from './wordmark';

const NIGHT = '#060E1D';
const SURFACE = '#192234';
const LIGHT = '#EEEEEE';
const BRAND = '#FD6100';

const svg = (width: number, height: number, content: string, viewBox = `0 0 ${width} ${height}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${content}</svg>`;

export function icon(name: IconName, size: number, colour = LIGHT): string {
  const { line, solid }: IconArt = iconArt[name];
  const paths = `${line ? `<path d="${line}" fill="none"/>` : ''}${solid ? `<path d="${solid}" fill="${colour}"/>` : ''}`;
  return svg(
    size,
    size,
    `<g stroke="${colour}" stroke-width="${ICON_STROKE}" stroke-linecap="round" stroke-linejoin="round">${paths}</g>`,
    `0 0 ${ICON_GRID} ${ICON_GRID}`,
  );
}

/** A dark evening sky. Its middle is empty, because the logo is drawn over it. */
export function placeholder(width: number, height: number, radius = 0): string {
  const long = Math.max(width, height);
  return svg(
    width,
    height,
    `<defs>
      <linearGradient id="sky" x1="0" y1="0" x2=".7" y2="1"><stop stop-color="#222D43"/><stop offset=".55" stop-color="${SURFACE}"/><stop offset="1" stop-color="#0D1526"/></linearGradient>
      <radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="${width}" cy="${height}" r="${long * 0.75}"><stop stop-color="${BRAND}" stop-opacity=".2"/><stop offset="1" stop-color="${BRAND}" stop-opacity="0"/></radialGradient>
      <clipPath id="edge"><rect width="${width}" height="${height}" rx="${radius}"/></clipPath>
    </defs>
    <g clip-path="url(#edge)"><rect width="${width}" height="${height}" fill="url(#sky)"/><rect width="${width}" height="${height}" fill="url(#glow)"/>
    <g fill="none" stroke="#fff" stroke-opacity=".035" stroke-width="${long / 14}">
      <circle cx="${width}" cy="${height}" r="${long * 0.32}"/><circle cx="${width}" cy="${height}" r="${long * 0.56}"/><circle cx="${width}" cy="${height}" r="${long * 0.8}"/>
    </g></g>`,
  );
}

export const logo = (colour: string, dotColour?: string) =>
  svg(
    1040,
    208,
    wordmark(colour, dotColour),
    `${(WORDMARK.width - 5 * WORDMARK.height) / 2} 0 ${5 * WORDMARK.height} ${WORDMARK.height}`,
  );

/** A person on the same background as the avatars. The client cuts the picture to a circle. */
export const person = (size: number) =>
  svg(
    size,
    size,
    `<rect width="24" height="24" fill="#243049"/><g fill="#93A0B8"><circle cx="12" cy="9.5" r="4"/><path d="M3.75 24a8.25 8.5 0 0 1 16.5 0z"/></g>`,
    `0 0 ${ICON_GRID} ${ICON_GRID}`,
  );

/** Soft, coloured light, like that around a bright picture. */
export const glow = (width: number, height: number) =>
  svg(
    width,
    height,
    `<defs><filter id="soft" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${width / 9}"/></filter></defs>
    <rect width="${width}" height="${height}" fill="${NIGHT}"/>
    <g filter="url(#soft)"><circle cx="${width * 0.25}" cy="${height * 0.2}" r="${width * 0.38}" fill="#2C3E63"/><circle cx="${width * 0.85}" cy="${height * 0.45}" r="${width * 0.3}" fill="#3A2B45"/><circle cx="${width * 0.35}" cy="${height * 0.85}" r="${width * 0.32}" fill="#5A2E1C"/></g>`,
  );

/** The letter T of the logo, with the brand's dot next to its foot. */
const MONOGRAM = `<path d="M25 31H75M50 31V76" fill="none" stroke="#fff" stroke-width="12"/><circle cx="68" cy="69" r="8" fill="${BRAND}"/>`;

export const appIcon = (size: number) =>
  svg(
    size,
    size,
    `<defs><linearGradient id="ground" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#18243C"/><stop offset="1" stop-color="${NIGHT}"/></linearGradient></defs>
    <rect width="100" height="100" fill="url(#ground)"/>${MONOGRAM}`,
    '0 0 100 100',
  );

/**
 * Android launchers cut the icon to a shape of their own, and only the middle two thirds are always visible. So the
 * letter is smaller here.
 */
export const appIconForeground = (size: number) => svg(size, size, MONOGRAM, '-25 -25 150 150');

/** The player's play button: white on a dark disc, so that it is visible on any picture. */
export const playButton = (size: number) =>
  svg(
    size,
    size,
    `<circle cx="24" cy="24" r="23" fill="#000" fill-opacity=".5" stroke="#fff" stroke-width="2"/><path d="M19 15.5v17L33.5 24z" fill="#fff" stroke="#fff" stroke-width="2" stroke-linejoin="round"/>`,
    '0 0 48 48',
  );

/** A dark corner for cards, so that text on it is readable. */
export const cornerShade = (size: number) =>
  svg(
    size,
    size,
    `<defs><radialGradient id="shade" cx="1" cy="0" r="1"><stop stop-color="${NIGHT}"/><stop offset="1" stop-color="${NIGHT}" stop-opacity="0"/></radialGradient></defs><rect width="${size}" height="${size}" fill="url(#shade)"/>`,
  );
