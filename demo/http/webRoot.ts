import { readFile, stat } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { compress, type Encoding, isCompressible } from './encode';
import type { DemoResponse } from './types';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.m4s': 'video/iso.segment',
  '.map': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** The names of scripts and assets contain a hash of their content, so these files never change. */
const hashedName = /[.-][0-9a-f]{16,}\.[a-z0-9]+$/i;

function decode(path: string): string | undefined {
  try {
    const decoded = decodeURIComponent(path);
    return decoded.includes('\0') ? undefined : decoded;
  } catch {
    return undefined;
  }
}

async function readIfFile(path: string): Promise<Buffer | undefined> {
  const found = await stat(path).catch(() => undefined);
  return found?.isFile() ? readFile(path) : undefined;
}

/**
 * Serves the files of a folder. A path without a file extension that matches no file is an address inside the client,
 * so the response is the client's page, `index.html`. Each file is compressed only once. If there is a `.br` or `.gz`
 * file beside it, that file is used instead.
 */
export function createWebRoot(folder: string) {
  const root = resolve(folder);
  const compressedBodies = new Map<string, Buffer>();

  async function getCompressedBody(path: string, body: Buffer, encoding: Encoding): Promise<Buffer> {
    const key = `${encoding} ${path} ${(await stat(path)).mtimeMs}`;
    const cached = compressedBodies.get(key);
    if (cached) return cached;
    const made = (await readIfFile(path + (encoding === 'br' ? '.br' : '.gz'))) ?? compress(body, encoding);
    compressedBodies.set(key, made);
    return made;
  }

  async function find(requested: string): Promise<{ path: string; body: Buffer } | undefined> {
    const path = join(root, requested);
    if (path !== root && !path.startsWith(root + sep)) return undefined;
    const body = await readIfFile(path);
    if (body) return { path, body };
    if (extname(requested) !== '') return undefined;
    const page = join(root, 'index.html');
    const fallback = await readIfFile(page);
    return fallback && { path: page, body: fallback };
  }

  return async function serve(path: string, encodings: Encoding[]): Promise<DemoResponse | undefined> {
    const requested = decode(path);
    const found = requested === undefined ? undefined : await find(requested);
    if (!found) return undefined;
    const type = types[extname(found.path)] ?? 'application/octet-stream';
    const headers: Record<string, string> = {
      'Content-Type': type,
      'Cache-Control': hashedName.test(found.path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    const encoding = encodings[0];
    if (!encoding || !isCompressible(type, found.body.length)) return { status: 200, headers, body: found.body };
    headers['Content-Encoding'] = encoding;
    return { status: 200, headers, body: await getCompressedBody(found.path, found.body, encoding) };
  };
}
