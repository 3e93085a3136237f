/** Random values that are safe to use for secrets. */
export interface RandomSource {
  randomBytes(count: number): Uint8Array;
  randomUuid(): string;
}
