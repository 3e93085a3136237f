import { randomBytes, randomUuid } from 'src/platform/random';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
/**
 * A random byte selects a character by its remainder after a division by 62. Bytes from this limit on are skipped.
 * Their remainders are only 0 to 7, so the first eight characters would occur more often than the others.
 */
const FAIR_BYTES = 256 - (256 % CHARACTERS.length);

/**
 * A secret that proves that a sign-on page's response belongs to the client's own request. It must not be guessable.
 */
export function generateState(length = 8): string {
  let state = '';
  while (state.length < length) {
    for (const byte of randomBytes(length - state.length)) {
      if (byte < FAIR_BYTES) state += CHARACTERS[byte % CHARACTERS.length];
    }
  }
  return state;
}

/** For the ids of sessions and requests. */
export const UUID = randomUuid;
