/*
 * Decodes image references with a separate optional text for each device class; a missing or null
 * key becomes null.
 */
import { type Decoded, orNull, record, text } from './recordDecoder';

export const backgroundImage = record('quellar.model.internal.BackgroundImage', {
  bigScreen: orNull(text),
  tablet: orNull(text),
  mobile: orNull(text),
  pc: orNull(text),
});
export type BackgroundImage = Decoded<typeof backgroundImage>;

export const logo = record('quellar.model.internal.Logo', {
  bigScreen: orNull(text),
  pc: orNull(text),
  tablet: orNull(text),
  mobile: orNull(text),
});
