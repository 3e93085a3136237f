/**
 * Returns the full address of the first variant in an HLS master playlist. The playlist contains only a relative
 * address, which starts from the playlist's own folder. The query of the playlist's address is added, too, because it
 * may contain a token that gives access to the stream.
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
