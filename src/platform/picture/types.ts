/** A remote picture's own size. Rejects when it can't be loaded. */
export type MeasurePicture = (address: string) => Promise<{ width: number; height: number }>;
