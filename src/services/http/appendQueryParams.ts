/** The values go in as they are: whoever calls encodes them. */
export function appendQueryParams(url: string, params: Record<string, string | number | boolean>): string {
  return Object.entries(params).reduce(
    (address, [name, value]) => `${address}${address.includes('?') ? '&' : '?'}${name}=${value}`,
    url,
  );
}
