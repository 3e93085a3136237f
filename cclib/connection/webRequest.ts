interface WebRequest {
  readonly method: string;
  readonly mode: RequestMode;
  readonly headers?: Record<string, string>;
  readonly signal?: AbortSignal;
}

export const createRequestInit = ({ method, mode, headers = {}, signal }: WebRequest): RequestInit => ({
  method,
  mode,
  headers,
  signal,
  referrerPolicy: 'strict-origin-when-cross-origin',
  credentials: 'same-origin',
  cache: 'default',
  redirect: 'follow',
  keepalive: false,
  priority: 'auto',
});

/**
 * Runs `work` and rejects with "Timeout" when it takes longer than `limitMs`. The abort signal alone is not enough:
 * some hosts can't abort a request, and others ignore the signal while they read the body.
 */
export async function withTimeout<T>(
  limitMs: number,
  work: (signal: AbortSignal | undefined) => Promise<T>,
): Promise<T> {
  const controller = typeof AbortController === 'function' ? new AbortController() : undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error('Timeout'));
      controller?.abort();
    }, limitMs);
  });
  try {
    return await Promise.race([work(controller?.signal), expiry]);
  } finally {
    clearTimeout(timer);
  }
}
