/** Randomness fit for secrets. */
export interface RandomSource {
  randomBytes(count: number): Uint8Array;
  randomUuid(): string;
}
