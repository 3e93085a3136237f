import { MAX_NUMBER_OF_CHARACTERS } from './pinTexts';

/** One entry a box: the digits typed so far, then empty texts. */
export const getPinMaskArray = (text: string): string[] =>
  Array.from({ length: MAX_NUMBER_OF_CHARACTERS }, (_, index) => text[index] ?? '');
