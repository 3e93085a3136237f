import { parseXml, type XmlNode } from '@svta/cml-xml';

/** Times are in seconds: since the beginning of a recording, or since 1970 in a live stream. */
export interface DashPeriod {
  element: XmlNode;
  start: number;
  end: number;
  /** The period is still being broadcast. Its `end` is the current time. */
  isOnAir: boolean;
  /** The addresses inside the period are relative to this one. */
  baseUrl: string;
}

export interface DashManifest {
  isLive: boolean;
  periods: DashPeriod[];
}

export const childrenOf = (node: XmlNode, name: string): XmlNode[] =>
  node.childNodes.filter(({ localName }) => localName === name);

export const textOf = (node: XmlNode): string =>
  node.childNodes
    .map(({ nodeValue }) => nodeValue ?? '')
    .join('')
    .trim();

export function numberOf(attributes: Record<string, string | undefined>, name: string, otherwise: number): number {
  const value = Number(attributes[name] || Number.NaN);
  return Number.isFinite(value) ? value : otherwise;
}

/**
 * Returns the address to which the addresses inside an element are relative. An element without a `BaseURL` of its own
 * uses that of the element around it (`outer`).
 */
export function baseUrlOf(node: XmlNode, outer: string): string {
  const [base] = childrenOf(node, 'BaseURL');
  return base ? new URL(textOf(base), outer).href : outer;
}

const DURATION = /^P(?:0+Y)?(?:0+M)?(?:([\d.]+)D)?(?:T(?:([\d.]+)H)?(?:([\d.]+)M)?(?:([\d.]+)S)?)?$/;

/** Converts a text such as "PT1H2M3.5S" to seconds. */
function secondsOf(duration = ''): number | undefined {
  const found = DURATION.exec(duration);
  if (!found) return undefined;
  const [days = 0, hours = 0, minutes = 0, seconds = 0] = found.slice(1).map((part) => Number(part ?? 0));
  return ((days * 24 + hours) * 60 + minutes) * 60 + seconds;
}

/**
 * Reads a DASH manifest. Throws an error if the text is invalid or incomplete. If the connection breaks, Android
 * returns the first part of the text without an error, and the XML reader accepts missing end tags. So this function
 * looks for the last end tag itself.
 */
export function readDash(text: string, url: string, nowSeconds: number): DashManifest {
  const [mpd] = childrenOf(parseXml(text), 'MPD');
  if (!mpd || !/<\/(?:[\w.-]+:)?MPD\s*>/.test(text)) throw new Error('This is no complete DASH manifest');
  const isLive = mpd.attributes.type === 'dynamic';
  const baseUrl = baseUrlOf(mpd, url);
  const elements = childrenOf(mpd, 'Period');
  const starts = elements.map(({ attributes }) => secondsOf(attributes.start));
  const total = secondsOf(mpd.attributes.mediaPresentationDuration) ?? Number.POSITIVE_INFINITY;
  // This is added to the times in the manifest. The times of a live stream then count from 1970. Those of a recording
  // count from the start of its first period, as in players, even if that start isn't 0.
  const origin = isLive ? Date.parse(mpd.attributes.availabilityStartTime ?? '') / 1000 : -(starts[0] ?? 0);

  let reached = 0;
  const periods = elements.map((element, index): DashPeriod => {
    const start = starts[index] ?? reached;
    const length = secondsOf(element.attributes.duration) ?? Number.POSITIVE_INFINITY;
    reached = Math.min(start + length, starts[index + 1] ?? total);
    const end = origin + reached;
    const isOnAir = isLive && end > nowSeconds;
    return {
      element,
      start: origin + start,
      end: isOnAir ? nowSeconds : end,
      isOnAir,
      baseUrl: baseUrlOf(element, baseUrl),
    };
  });
  return { isLive, periods };
}
