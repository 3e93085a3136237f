import type { XmlNode } from '@svta/cml-xml';
import { baseUrlOf, childrenOf, type DashManifest, type DashPeriod, numberOf } from './dash';
import {
  fittingSize,
  readLayout,
  type SheetLayout,
  type SheetRun,
  type ThumbnailSheets,
  USUAL_RATIO,
} from './thumbnailSheets';

const TILES = ['http://dashif.org/thumbnail_tile', 'http://dashif.org/guidelines/thumbnail_tile'];

interface ImageTrack extends SheetLayout {
  tileWidth: number;
  /** The attributes from all levels of the manifest. Inner levels override outer ones. */
  template: Record<string, string>;
  timeline?: XmlNode;
  /** The address of the sheets. It still contains the placeholders for a sheet's number or time. */
  url: string;
}

/** Replaces the placeholders in an address. A placeholder may require a minimum number of digits. */
const fill = (template: string, values: Record<string, string | number | undefined>): string =>
  template.replace(/\$(RepresentationID|Bandwidth|Number|Time)(?:%0(\d+)d)?\$/g, (placeholder, name, digits = 0) =>
    String(values[name] ?? placeholder).padStart(Number(digits), '0'),
  );

function imageTrack(period: DashPeriod, set: XmlNode, representation: XmlNode): ImageTrack | undefined {
  const levels = [period.element, set, representation];
  const properties = levels.flatMap((level) => [
    ...childrenOf(level, 'EssentialProperty'),
    ...childrenOf(level, 'SupplementalProperty'),
  ]);
  const tiles = properties.find(({ attributes }) => TILES.includes(attributes.schemeIdUri ?? ''));
  const layout = readLayout(tiles?.attributes.value);
  const templates = levels.flatMap((level) => childrenOf(level, 'SegmentTemplate'));
  const template: Record<string, string> = Object.assign({}, ...templates.map(({ attributes }) => attributes));
  const isProtected = levels.some((level) => childrenOf(level, 'ContentProtection').length > 0);
  if (!layout || !template.media || isProtected) return undefined;

  const { id, bandwidth } = representation.attributes;
  const media = fill(template.media, { RepresentationID: id, Bandwidth: bandwidth });
  const attributes = { ...set.attributes, ...representation.attributes };
  // The manifest contains the size of the whole sheet.
  const tileWidth = numberOf(attributes, 'width', 0) / layout.columns;
  const tileHeight = numberOf(attributes, 'height', 0) / layout.rows;
  return {
    ...layout,
    tileWidth,
    aspectRatio: tileWidth && tileHeight ? tileWidth / tileHeight : USUAL_RATIO,
    template,
    timeline: templates.flatMap((level) => childrenOf(level, 'SegmentTimeline')).at(-1),
    url: new URL(media, baseUrlOf(representation, baseUrlOf(set, period.baseUrl))).href,
  };
}

/**
 * Consecutive sheets of the same length. Times are in the template's own units. `time` and `number` belong to the first
 * sheet.
 */
interface Sequence {
  time: number;
  duration: number;
  count: number;
  number: number;
}

function readTimeline(timeline: XmlNode, firstNumber: number, endTime: number): Sequence[] {
  const entries = childrenOf(timeline, 'S').filter(({ attributes }) => numberOf(attributes, 'd', 0) > 0);
  let time = 0;
  let number = firstNumber;
  return entries.map(({ attributes }, index) => {
    time = numberOf(attributes, 't', time);
    const duration = numberOf(attributes, 'd', 0);
    const repeats = numberOf(attributes, 'r', 0);
    // If `r` is negative, the sheets repeat until the next entry.
    const next = numberOf(entries[index + 1]?.attributes ?? {}, 't', endTime);
    const count = repeats < 0 ? Math.max(0, Math.ceil((next - time) / duration)) : repeats + 1;
    const sequence = { time, duration, count, number };
    time += count * duration;
    number += count;
    return sequence;
  });
}

function sheetsOf(track: ImageTrack, period: DashPeriod): SheetRun[] {
  const { template, timeline, url, columns, rows, aspectRatio } = track;
  const timescale = numberOf(template, 'timescale', 1);
  // Only the times in a timeline contain this offset. Without a timeline, times count from the start of the period.
  const offset = timeline ? numberOf(template, 'presentationTimeOffset', 0) : 0;
  const firstNumber = numberOf(template, 'startNumber', 1);
  const duration = numberOf(template, 'duration', 0);
  const length = (period.end - period.start) * timescale;
  // During a live stream, a sheet exists only once its last picture has been on air.
  const count = period.isOnAir ? Math.floor(length / duration) : Math.ceil(length / duration);
  const sequences = timeline
    ? readTimeline(timeline, firstNumber, offset + length)
    : [{ time: 0, duration, count, number: firstNumber }];
  return sequences.map((sequence) => {
    const start = period.start + (sequence.time - offset) / timescale;
    const sheetSeconds = sequence.duration / timescale;
    return {
      columns,
      rows,
      aspectRatio,
      start,
      end: Math.min(period.end, start + sequence.count * sheetSeconds),
      sheetSeconds,
      tileSeconds: sheetSeconds / (columns * rows),
      urlOf: (sheet) => fill(url, { Number: sequence.number + sheet, Time: sequence.time + sheet * sequence.duration }),
    };
  });
}

/** Returns the thumbnails that a DASH manifest contains. */
export function dashThumbnails({ isLive, periods }: DashManifest): ThumbnailSheets {
  const runs = periods.flatMap((period) => {
    const tracks = childrenOf(period.element, 'AdaptationSet').flatMap((set) =>
      childrenOf(set, 'Representation').flatMap((representation) => imageTrack(period, set, representation) ?? []),
    );
    const track = fittingSize(tracks);
    return track ? sheetsOf(track, period) : [];
  });
  return { isLive, isGrowing: isLive, runs };
}
