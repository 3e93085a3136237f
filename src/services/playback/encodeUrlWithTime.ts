/** Encodes the time parameter "t" of an address, unless it is already encoded. An address without it stays the same. */
export function encodeUrlWithTime(url: string | undefined): string | undefined {
  if (!url) return undefined;
  return url.replace(
    /([?&]t=)([^&#]*)/,
    (_whole, name: string, time: string) => name + encodeURIComponent(decoded(time)),
  );
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
