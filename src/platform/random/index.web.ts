import type { RandomSource } from './types';
import { uuidFromBytes } from './uuidFromBytes';

export const { randomBytes, randomUuid }: RandomSource = {
  randomBytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
  // `crypto.randomUUID` only exists on pages with HTTPS and on `localhost`.
  randomUuid: () => uuidFromBytes(crypto.getRandomValues(new Uint8Array(16))),
};
