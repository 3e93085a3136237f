import type { XmlNode } from '@svta/cml-xml';
import type { AdMarker } from './adBreaks';
import { numberOf, textOf } from './dash';

type Signal = Omit<AdMarker, 'at'>;

const TICKS_A_SECOND = 90_000;
/**
 * The `kind` of a signal without a segmentation type (`SPLICE_INSERT`). For all other signals, `kind` is the
 * segmentation type.
 */
const SPLICE = 0;

/**
 * The segmentation types that mark the start of ads. The type for the end of the same ads is always one higher. Any
 * other type is ignored, because it is for programmes and chapters, which can last for hours.
 */
const AD_TYPES = [0x22, 0x30, 0x32, 0x34, 0x36, 0x44, 0x46];

function segmentSignal(type: number, ticks: number): Signal[] {
  if (AD_TYPES.includes(type)) return [{ isStart: true, kind: type, seconds: ticks / TICKS_A_SECOND }];
  if (AD_TYPES.includes(type - 1)) return [{ isStart: false, kind: type - 1 }];
  return [];
}

const SPLICE_INSERT = 5;
const TIME_SIGNAL = 6;
const SEGMENTATION_DESCRIPTOR = 2;

/** Reads the binary form of an SCTE 35 signal. Throws an error if the signal is cut off. */
function readBinary(base64: string): Signal[] {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const view = new DataView(bytes.buffer);
  const has = (at: number, bit: number) => (view.getUint8(at) & bit) !== 0;
  /**
   * Returns the position of the first byte after a time. A time takes five bytes if its first bit is set, and one byte
   * otherwise.
   */
  const afterTime = (at: number) => at + (has(at, 0x80) ? 5 : 1);
  const isEncrypted = has(4, 0x80);
  const command = view.getUint8(13);

  if (command === SPLICE_INSERT && !isEncrypted && !has(18, 0x80)) {
    const [isStart, isWhole, hasLength, isImmediate] = [0x80, 0x40, 0x20, 0x10].map((bit) => has(19, bit));
    const lengthAt = isImmediate ? 20 : afterTime(20);
    const ticks =
      hasLength && isWhole ? (view.getUint8(lengthAt) & 1) * 2 ** 32 + view.getUint32(lengthAt + 1) : Number.NaN;
    return [{ isStart: !!isStart, kind: SPLICE, seconds: ticks / TICKS_A_SECOND }];
  }
  if (command !== TIME_SIGNAL || isEncrypted) return [];

  const signals: Signal[] = [];
  const loopAt = afterTime(14);
  const end = loopAt + 2 + view.getUint16(loopAt);
  for (let at = loopAt + 2; at < end; at += 2 + view.getUint8(at + 1)) {
    if (view.getUint8(at) !== SEGMENTATION_DESCRIPTOR || has(at + 10, 0x80)) continue;
    const [isWhole, hasLength] = [0x80, 0x40].map((bit) => has(at + 11, bit));
    const lengthAt = at + 12 + (isWhole ? 0 : 1 + 6 * view.getUint8(at + 12));
    const ticks = hasLength ? view.getUint8(lengthAt) * 2 ** 32 + view.getUint32(lengthAt + 1) : Number.NaN;
    const nameAt = lengthAt + (hasLength ? 5 : 0);
    signals.push(...segmentSignal(view.getUint8(nameAt + 2 + view.getUint8(nameAt + 1)), ticks));
  }
  return signals;
}

const isTrue = (attribute = '') => attribute === 'true' || attribute === '1';

/**
 * Returns the ad markers in an event of a DASH manifest, which may be in the binary or the XML form of SCTE 35. Invalid
 * signals are ignored.
 */
export function readSplice(node: XmlNode): Signal[] {
  const { localName, attributes, childNodes } = node;
  switch (localName) {
    case 'Binary':
      try {
        return readBinary(textOf(node));
      } catch {
        return [];
      }
    case 'SpliceInsert': {
      if (isTrue(attributes.spliceEventCancelIndicator)) return [];
      const length = childNodes.find((child) => child.localName === 'BreakDuration')?.attributes ?? {};
      const seconds = numberOf(length, 'duration', Number.NaN) / TICKS_A_SECOND;
      return [{ isStart: isTrue(attributes.outOfNetworkIndicator), kind: SPLICE, seconds }];
    }
    case 'SegmentationDescriptor': {
      if (isTrue(attributes.segmentationEventCancelIndicator)) return [];
      // In older signals, the type is an attribute of the `SegmentationUpid` inside.
      const typed = [node, ...childNodes].find((one) => one.attributes.segmentationTypeId) ?? node;
      return segmentSignal(
        numberOf(typed.attributes, 'segmentationTypeId', 0),
        numberOf(attributes, 'segmentationDuration', Number.NaN),
      );
    }
    default:
      return childNodes.flatMap(readSplice);
  }
}
