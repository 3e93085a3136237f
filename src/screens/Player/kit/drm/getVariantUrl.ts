/**
 * Returns the full address of the first variant in an HLS master playlist. The playlist contains only a relative
 * address, which starts from the playlist's own folder. The query of the playlist's address is added, too, because it
 * may contain a token that gives access to the stream.
 */
export function getVariantUrl(playlist: string, masterUrl: string): string | undefined {
  const variant = /^#.*EXT-X-STREAM-INF:.*[\r\n]+(.+)$/m.exec(playlist)?.[1]?.trim();
  if (!variant) return undefined;
  const queryAt = masterUrl.indexOf('?');
  const path = queryAt < 0 ? masterUrl : masterUrl.slice(0, queryAt);
  const query = queryAt < 0 ? '' : masterUrl.slice(queryAt + 1);
  const url = `${path.slice(0, path.lastIndexOf('/'))}/${variant}`;
  if (!query) return url;
  return `${url}${/\?./.test(variant) ? '&' : '?'}${query}`;
}
