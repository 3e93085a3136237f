import { randomBytes, randomUuid } from 'src/platform/random';

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
/** The largest multiple of the 62 characters that a byte holds: bytes above it would favour the first ones. */
const FAIR_BYTES = 256 - (256 % CHARACTERS.length);

/** The secret that ties a sign-on page's answer to the request made here: it must not be guessable. */
export function generateState(length = 8): string {
  let state = '';
  while (state.length < length) {
    for (const byte of randomBytes(length - state.length)) {
      if (byte < FAIR_BYTES) state += CHARACTERS[byte % CHARACTERS.length];
    }
  }
  return state;
}

/** Names sessions and requests. */
export const UUID = randomUuid;
