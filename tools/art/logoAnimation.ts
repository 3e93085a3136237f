/**
 * Generates the start-up video. Run with `npx tsx tools/art/logoAnimation.ts`. Chromium draws the frames, and ffmpeg
 * (with libx264) joins them. The video is square, with the brand's name in the middle. In this way, it can fill a phone
 * in portrait or a tablet in landscape without cutting off the name.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { rasterize } from './browser';
import { WORDMARK, wordmark } from './wordmark';

const BACKGROUND = '#060E1D';
const INK = '#EEEEEE';
const BRAND = '#FD6100';

/** The largest square that every phone's hardware decoder plays at this rate. */
const SIZE = 1440;
const FRAMES_A_SECOND = 30;
const SECONDS = 2.6;
const SCALE = 480 / WORDMARK.width;

/** The left edge of each letter, followed by the right edge of the last one. */
const letterEdges = [0, 66, 135, 200.25, 269, 313, 340.5, WORDMARK.width];
const DOT = { x: 327, y: 14, radius: 9 };
const BASELINE = 98;

const DOT_ARRIVES = 1.35;
const LETTER_SECONDS = 0.6;

const clamp = (value: number) => Math.min(1, Math.max(0, value));
const easeOut = (part: number) => 1 - (1 - part) ** 3;
const easeInOut = (part: number) => (part < 0.5 ? 4 * part ** 3 : 1 - (2 - 2 * part) ** 3 / 2);

/** The dot runs along under the letters, and then jumps onto the letter i. */
function dotAt(second: number) {
  const run = easeInOut(clamp((second - 0.1) / (DOT_ARRIVES - 0.1)));
  const leap = clamp((run - 0.62) / 0.38);
  const ground = BASELINE - DOT.radius;
  return {
    x: -30 + (DOT.x + 30) * run,
    y: ground + (DOT.y - ground) * easeOut(leap) - 26 * Math.sin(Math.PI * leap),
    opacity: clamp((second - 0.05) / 0.2),
  };
}

/** Returns the second at which the dot passes a horizontal position. */
function passes(x: number) {
  let second = 0;
  while (second < DOT_ARRIVES && dotAt(second).x < x) second += 0.01;
  return second;
}

function letter(position: number, second: number) {
  const [left = 0, right = 0] = letterEdges.slice(position, position + 2);
  const shown = easeOut(clamp((second - passes((left + right) / 2)) / LETTER_SECONDS));
  return `<g clip-path="url(#letter${position})" opacity="${shown}"><g transform="translate(0 ${34 * (1 - shown)})">
    ${wordmark(INK, 'none')}</g></g>`;
}

function frame(second: number) {
  const letters = letterEdges.slice(0, -1);
  const clips = letters.map(
    (left, position) =>
      `<clipPath id="letter${position}"><rect x="${left}" y="-20" width="${(letterEdges[position + 1] ?? 0) - left}" height="150"/></clipPath>`,
  );
  const dot = dotAt(second);
  const ring = easeOut(clamp((second - DOT_ARRIVES + 0.05) / 0.8));
  const landing = 1 + 0.35 * Math.sin(Math.PI * clamp((second - DOT_ARRIVES + 0.1) / 0.35));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">
    <defs>${clips.join('')}</defs>
    <rect width="100%" height="100%" fill="${BACKGROUND}"/>
    <g transform="translate(${(SIZE - WORDMARK.width * SCALE) / 2} ${(SIZE - WORDMARK.height * SCALE) / 2}) scale(${SCALE})">
      ${letters.map((_, position) => letter(position, second)).join('')}
      <circle cx="${DOT.x}" cy="${DOT.y}" r="${DOT.radius + 34 * ring}" fill="none" stroke="${BRAND}"
        stroke-width="${2.5 * (1 - ring)}" opacity="${ring > 0 ? 0.8 * (1 - ring) : 0}"/>
      <circle cx="${dot.x}" cy="${dot.y}" r="${DOT.radius * landing}" fill="${BRAND}" opacity="${dot.opacity}"/>
    </g></svg>`;
}

async function main() {
  const folder = mkdtempSync(join(tmpdir(), 'logo-animation-'));
  const frames = Array.from({ length: SECONDS * FRAMES_A_SECOND }, (_, index) => ({
    svg: frame(index / FRAMES_A_SECOND),
    path: join(folder, `${String(index).padStart(3, '0')}.png`),
  }));
  await rasterize(frames);
  const colours = ['-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709', '-color_range', 'tv'];
  execFileSync('ffmpeg', [
    ...['-y', '-loglevel', 'error', '-framerate', String(FRAMES_A_SECOND), '-i', join(folder, '%03d.png')],
    ...['-vf', 'scale=out_color_matrix=bt709:out_range=tv,format=yuv420p', ...colours],
    ...['-c:v', 'libx264', '-preset', 'veryslow', '-crf', '20', '-level', '4.0', '-movflags', '+faststart'],
    join(__dirname, '../../src/assets/App/tavorinLogo.mp4'),
  ]);
  rmSync(folder, { recursive: true });
}

void main();
