import { valueRecord } from './valueRecord';

interface ImageFields {
  bigScreen?: string | null;
  tablet?: string | null;
  mobile?: string | null;
  pc?: string | null;
}

/** One image address for each class of device. */
export class CcImage extends valueRecord<ImageFields>('CcImage', {
  bigScreen: null,
  tablet: null,
  mobile: null,
  pc: null,
}) {}
