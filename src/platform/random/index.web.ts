import type { RandomSource } from './types';
import { uuidFromBytes } from './uuidFromBytes';

export const { randomBytes, randomUuid }: RandomSource = {
  randomBytes: (count) => crypto.getRandomValues(new Uint8Array(count)),
  // `crypto.randomUUID` is missing on a page served without TLS to another machine.
  randomUuid: () => uuidFromBytes(crypto.getRandomValues(new Uint8Array(16))),
};
