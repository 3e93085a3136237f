import { readFileSync } from 'node:fs';

type Point = { x: number; y: number; isOnCurve: boolean };
type Contour = Point[];

/** The flags of a part. In the font, a letter such as Å can consist of several parts: the A and the ring. */
const Part = { HAS_WORDS: 1, IS_SCALED: 8, HAS_MORE: 32, IS_SCALED_BY_AXIS: 64, IS_TURNED: 128 };
/** The flags of a point on the outline of a letter. */
const Mark = { ON_CURVE: 1, SHORT_X: 2, SHORT_Y: 4, REPEATED: 8, SAME_OR_POSITIVE_X: 16, SAME_OR_POSITIVE_Y: 32 };

export interface Font {
  /** The width as a multiple of the font size. */
  width(text: string): number;
  /** Draws the text as a filled SVG path. The given place is the left end of its baseline. */
  draw(text: string, place: { x: number; y: number; size: number }): string;
}

/**
 * Reads a TrueType font, so that texts in pictures can be drawn as shapes: fonts of the page are not available inside
 * of pictures. It supports only the features that the client's own font uses.
 */
export function readFont(file: string): Font {
  const bytes = readFileSync(file);
  const tables = new Map<string, number>();
  for (let entry = 12; entry < 12 + bytes.readUInt16BE(4) * 16; entry += 16) {
    tables.set(bytes.toString('latin1', entry, entry + 4), bytes.readUInt32BE(entry + 8));
  }
  const at = (table: string) => {
    const start = tables.get(table);
    if (start === undefined) throw new Error(`${file} has no table "${table}"`);
    return start;
  };
  const unitsPerSize = bytes.readUInt16BE(at('head') + 18);
  const hasLongPlaces = bytes.readInt16BE(at('head') + 50) === 1;
  const widthCount = bytes.readUInt16BE(at('hhea') + 34);
  const glyphOf = readCharacterMap(bytes, at('cmap'));

  const advance = (glyph: number) => bytes.readUInt16BE(at('hmtx') + Math.min(glyph, widthCount - 1) * 4);
  const placeOf = (glyph: number) =>
    hasLongPlaces ? bytes.readUInt32BE(at('loca') + glyph * 4) : bytes.readUInt16BE(at('loca') + glyph * 2) * 2;

  function contoursOf(glyph: number): Contour[] {
    const start = placeOf(glyph);
    if (start === placeOf(glyph + 1)) return [];
    const place = at('glyf') + start;
    const contourCount = bytes.readInt16BE(place);
    return contourCount < 0 ? readParts(place + 10) : readContours(bytes, place + 10, contourCount);
  }

  function readParts(start: number): Contour[] {
    const contours: Contour[] = [];
    let place = start;
    let flags: number = Part.HAS_MORE;
    while (flags & Part.HAS_MORE) {
      flags = bytes.readUInt16BE(place);
      const hasWords = flags & Part.HAS_WORDS;
      const dx = hasWords ? bytes.readInt16BE(place + 4) : bytes.readInt8(place + 4);
      const dy = hasWords ? bytes.readInt16BE(place + 6) : bytes.readInt8(place + 5);
      if (flags & (Part.IS_SCALED | Part.IS_SCALED_BY_AXIS | Part.IS_TURNED))
        throw new Error(`${file} contains scaled parts of letters, which are not supported`);
      for (const contour of contoursOf(bytes.readUInt16BE(place + 2))) {
        contours.push(contour.map(({ x, y, isOnCurve }) => ({ x: x + dx, y: y + dy, isOnCurve })));
      }
      place += hasWords ? 8 : 6;
    }
    return contours;
  }

  return {
    width: (text) => [...text].reduce((sum, character) => sum + advance(glyphOf(character)), 0) / unitsPerSize,
    draw(text, { x, y, size }) {
      let pen = 0;
      const shapes = [...text].flatMap((character) => {
        const glyph = glyphOf(character);
        const shape = contoursOf(glyph).map((contour) => outline(contour, pen));
        pen += advance(glyph);
        return shape;
      });
      const scale = Number((size / unitsPerSize).toFixed(5));
      return `<path transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${scale} ${-scale})" d="${shapes.join('')}"/>`;
    },
  };
}

/**
 * Reads which glyph belongs to which character. Characters outside of the Basic Multilingual Plane are not supported.
 */
function readCharacterMap(bytes: Buffer, table: number) {
  const subtables = Array.from({ length: bytes.readUInt16BE(table + 2) }, (_, index) => {
    return table + bytes.readUInt32BE(table + 4 + index * 8 + 4);
  });
  const segments = subtables.find((place) => bytes.readUInt16BE(place) === 4);
  if (segments === undefined) throw new Error('The font has no character map for the Basic Multilingual Plane');
  const size = bytes.readUInt16BE(segments + 6);
  const ends = segments + 14;
  const starts = ends + size + 2;

  return (character: string): number => {
    const code = character.codePointAt(0) ?? 0;
    for (let offset = 0; offset < size; offset += 2) {
      if (code > bytes.readUInt16BE(ends + offset)) continue;
      const first = bytes.readUInt16BE(starts + offset);
      if (code < first) return 0;
      const delta = bytes.readUInt16BE(starts + size + offset);
      const rangePlace = starts + 2 * size + offset;
      const range = bytes.readUInt16BE(rangePlace);
      const glyph = range === 0 ? code : bytes.readUInt16BE(rangePlace + range + (code - first) * 2);
      return glyph && (glyph + delta) % 65_536;
    }
    return 0;
  };
}

function readContours(bytes: Buffer, start: number, count: number): Contour[] {
  const ends = Array.from({ length: count }, (_, index) => bytes.readUInt16BE(start + index * 2) + 1);
  const pointCount = ends.at(-1) ?? 0;
  let place = start + count * 2;
  place += 2 + bytes.readUInt16BE(place);

  const marks: number[] = [];
  while (marks.length < pointCount) {
    const mark = bytes.readUInt8(place++);
    const times = mark & Mark.REPEATED ? bytes.readUInt8(place++) + 1 : 1;
    for (let time = 0; time < times; time++) marks.push(mark);
  }
  const readAxis = (short: number, sameOrPositive: number) => {
    let value = 0;
    return marks.map((mark) => {
      if (mark & short) value += (mark & sameOrPositive ? 1 : -1) * bytes.readUInt8(place++);
      else if (!(mark & sameOrPositive)) {
        value += bytes.readInt16BE(place);
        place += 2;
      }
      return value;
    });
  };
  const xs = readAxis(Mark.SHORT_X, Mark.SAME_OR_POSITIVE_X);
  const ys = readAxis(Mark.SHORT_Y, Mark.SAME_OR_POSITIVE_Y);
  const points = marks.map((mark, index) => ({
    x: xs[index] ?? 0,
    y: ys[index] ?? 0,
    isOnCurve: !!(mark & Mark.ON_CURVE),
  }));
  return ends.map((end, index) => points.slice(ends[index - 1] ?? 0, end));
}

const middle = (one: Point, other: Point): Point => ({
  x: (one.x + other.x) / 2,
  y: (one.y + other.y) / 2,
  isOnCurve: true,
});

/**
 * Converts a contour into an SVG path. The font leaves out a point on the curve if it is halfway between two control
 * points, so such points are added here.
 */
function outline(contour: Contour, dx: number): string {
  const whole = contour.flatMap((point, index) => {
    const next = contour[(index + 1) % contour.length] ?? point;
    return point.isOnCurve || next.isOnCurve ? [point] : [point, middle(point, next)];
  });
  const first = whole.findIndex(({ isOnCurve }) => isOnCurve);
  const [start, ...rest] = [...whole.slice(first), ...whole.slice(0, first)];
  if (!start) return '';
  const write = ({ x, y }: Point) => `${x + dx} ${y}`;
  let path = `M${write(start)}`;
  for (let index = 0; index < rest.length; index++) {
    const point = rest[index] ?? start;
    path += point.isOnCurve ? `L${write(point)}` : `Q${write(point)} ${write(rest[++index] ?? start)}`;
  }
  return `${path}Z`;
}
