import { MAX_NUMBER_OF_CHARACTERS } from './pinTexts';

/** Returns one entry for each box: the digits entered so far, then empty texts. */
export const getPinMaskArray = (text: string): string[] =>
  Array.from({ length: MAX_NUMBER_OF_CHARACTERS }, (_, index) => text[index] ?? '');
