/** Resolves to the size of a remote picture. Rejects if the picture can't be loaded. */
export type MeasurePicture = (address: string) => Promise<{ width: number; height: number }>;
