import { randomBytes, randomUuid } from 'src/platform/random';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
/**
 * The largest multiple of 62 that fits into a byte. Higher bytes are skipped, because they would make the first
 * characters more likely.
 */
const FAIR_BYTES = 256 - (256 % CHARACTERS.length);

/** A secret that proves that a sign-on page's answer belongs to the client's own request. It must not be guessable. */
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
