interface ManifestText {
  text: string;
  /** The address after all redirects. The addresses in the text are relative to it. */
  url: string;
}

const TIMEOUT_MS = 15_000;

/**
 * Returns the text of a manifest, or undefined if it can't be loaded. Like the player's own request, this one has no
 * header with the user's token. Errors aren't logged, because the address itself may contain a token.
 */
export async function fetchManifest(url: string): Promise<ManifestText | undefined> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT_MS);
  try {
    const response = await fetch(url, { signal: controller.signal });
    const text = await response.text();
    // After an abort, Android returns the text that has arrived so far, as if it were complete.
    return response.ok && !controller.signal.aborted ? { text, url: response.url || url } : undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
