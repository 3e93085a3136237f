interface ManifestText {
  text: string;
  /** The address after all redirects. The addresses in the text are relative to it. */
  address: string;
}

const LONGEST_WAIT_MS = 15_000;

/**
 * Returns the text of a manifest, or undefined if it can't be loaded. Like the player's own request, this one has no
 * header with the user's token. Errors aren't logged, because the address itself may contain a token.
 */
export async function fetchManifest(address: string): Promise<ManifestText | undefined> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), LONGEST_WAIT_MS);
  try {
    const reply = await fetch(address, { signal: patience.signal });
    const text = await reply.text();
    // After an abort, Android returns the text that has arrived so far, as if it were complete.
    return reply.ok && !patience.signal.aborted ? { text, address: reply.url || address } : undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
