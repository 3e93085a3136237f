const REQUEST_TIMEOUT_MS = 10_000;

/**
 * Sends a request to a service other than the back end. It has a time limit, because phones would wait for ever for a
 * service that doesn't respond.
 */
export async function postJson(
  url: string,
  body: object,
  timeoutMs = REQUEST_TIMEOUT_MS,
): Promise<{ status: number; text: string }> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), timeoutMs);
  try {
    const response = await fetch(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
      signal: controller.signal,
    });
    return { status: response.status, text: await response.text() };
  } finally {
    clearTimeout(timer);
  }
}
