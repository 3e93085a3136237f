/** Resolves to the size of a remote picture. Rejects if the picture can't be loaded. */
export type GetImageSize = (url: string) => Promise<{ width: number; height: number }>;
