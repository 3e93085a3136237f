interface ManifestText {
  text: string;
  /** Where it was found in the end: what it names stands beside it. */
  address: string;
}

const LONGEST_WAIT_MS = 15_000;

/**
 * The text of a manifest, or nothing. It is asked for as the player's own engine does, without the user's token. Failures
 * are not logged: the address may hold a token of its own.
 */
export async function fetchManifest(address: string): Promise<ManifestText | undefined> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), LONGEST_WAIT_MS);
  try {
    const reply = await fetch(address, { signal: patience.signal });
    const text = await reply.text();
    // Android hands over what has come before an abort, as if it were all.
    return reply.ok && !patience.signal.aborted ? { text, address: reply.url || address } : undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
