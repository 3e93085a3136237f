/**
 * The address of the first variant that an HLS master playlist names. It stands beside the master, and takes over the
 * master's query, which may hold what lets the user in.
 */
export function variantAddress(playlist: string, masterAddress: string): string | undefined {
  const variant = /^#.*EXT-X-STREAM-INF:.*[\r\n]+(.+)$/m.exec(playlist)?.[1]?.trim();
  if (!variant) return undefined;
  const queryAt = masterAddress.indexOf('?');
  const path = queryAt < 0 ? masterAddress : masterAddress.slice(0, queryAt);
  const query = queryAt < 0 ? '' : masterAddress.slice(queryAt + 1);
  const address = `${path.slice(0, path.lastIndexOf('/'))}/${variant}`;
  if (!query) return address;
  return `${address}${/\?./.test(variant) ? '&' : '?'}${query}`;
}
