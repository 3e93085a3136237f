const LONGEST_REQUEST_MS = 10_000;

/**
 * Sends a request to a service other than the back end. It has a time limit, because phones would wait for ever for a
 * service that doesn't respond.
 */
export async function postJson(
  address: string,
  body: object,
  timeoutMs = LONGEST_REQUEST_MS,
): Promise<{ status: number; text: string }> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), timeoutMs);
  try {
    const response = await fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      signal: patience.signal,
    });
    return { status: response.status, text: await response.text() };
  } finally {
    clearTimeout(timer);
  }
}
