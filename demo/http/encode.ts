import { brotliCompressSync, gzipSync, constants as zlib } from 'node:zlib';

const MIN_COMPRESSED_BYTES = 1400;
const compressible = /^(text\/|application\/(json|javascript|manifest|dash)|image\/svg)/;

export type Encoding = 'br' | 'gzip';

export function acceptedEncodings(header: string | string[] | undefined): Encoding[] {
  const accepted = String(header ?? '');
  return (['br', 'gzip'] as const).filter((encoding) => new RegExp(`\\b${encoding}\\b`).test(accepted));
}

export const isCompressible = (type: string, size: number) => size >= MIN_COMPRESSED_BYTES && compressible.test(type);

/**
 * Compresses a body. With quality 5, Brotli's result is nearly as small as with the highest quality, and the response
 * isn't delayed noticeably.
 */
export const compress = (body: Buffer, encoding: Encoding): Buffer =>
  encoding === 'br' ? brotliCompressSync(body, { params: { [zlib.BROTLI_PARAM_QUALITY]: 5 } }) : gzipSync(body);
