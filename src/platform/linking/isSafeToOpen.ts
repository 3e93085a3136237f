/**
 * These schemes can run scripts or read files. We can't trust the addresses that we open: they come from links, the
 * configuration and web pages.
 */
const UNSAFE_SCHEMES = ['javascript', 'vbscript', 'data', 'blob', 'file', 'content', 'intent'];

export function isSafeToOpen(url: string): boolean {
  // Platforms drop white space and control characters inside a scheme, so "java\nscript:" still runs.
  const scheme = [...url]
    .filter((character) => character > ' ')
    .join('')
    .split(':', 1)[0];
  return !UNSAFE_SCHEMES.includes((scheme ?? '').toLowerCase());
}
