/** The address with its time parameter "t" encoded, which may be so already; without one it stays as it is. */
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
