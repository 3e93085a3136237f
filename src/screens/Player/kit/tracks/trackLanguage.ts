/** Bokmål, which most people just call Norwegian. Android's player turns all its codes into "no-nob". */
const BOKMAL = /^(nb|no-nob)(-|$)/i;

/** A language that the client itself uses, followed by a region. */
const WITH_REGION = /^(no|sv|da|fi|en)-[a-z]{2}$/i;

/**
 * Returns the code that the client uses for the language of a track. Streams also write "nb", "nb-NO" or "nob" for
 * Norwegian, and "sv-SE" for Swedish. A code with three letters keeps them, like those of the stream's other tracks.
 */
export function trackLanguage(code: string): string {
  if (BOKMAL.test(code)) return 'no';
  if (code === 'nob') return 'nor';
  return WITH_REGION.exec(code)?.[1]?.toLowerCase() ?? code;
}
