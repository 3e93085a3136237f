import { readFileSync } from 'node:fs';
import { parse } from 'opentype.js';

export interface Font {
  /** The width as a multiple of the font size. */
  width(text: string): number;
  /** Draws the text as a filled SVG path. The given place is the left end of its baseline. */
  draw(text: string, place: { x: number; y: number; size: number }): string;
}

/** Reads a font whose texts can be drawn as shapes. */
export function readFont(file: string): Font {
  const font = parse(readFileSync(file));
  return {
    width: (text) => font.getAdvanceWidth(text, 1),
    draw: (text, { x, y, size }) => font.getPath(text, x, y, size).toSVG(1),
  };
}
