import { getRandomBytes, randomUUID } from 'expo-crypto';
import type { RandomSource } from './types';

export const { randomBytes, randomUuid }: RandomSource = {
  randomBytes: (count) => getRandomBytes(count),
  randomUuid: () => randomUUID(),
};
