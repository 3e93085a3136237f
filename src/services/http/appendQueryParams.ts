/** Adds parameters to an address. The caller has to encode the values. */
export function appendQueryParams(url: string, params: Record<string, string | number | boolean>): string {
  return Object.entries(params).reduce(
    (address, [name, value]) => `${address}${address.includes('?') ? '&' : '?'}${name}=${value}`,
    url,
  );
}
