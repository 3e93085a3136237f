/**
 * The time limit for loading a file. No file needs that long: on the slowest connection that is still good enough for
 * video, the largest file takes only a few seconds.
 */
const TIMEOUT_MS = 20_000;

/**
 * Returns the result of an `import()`, but rejects after a time limit, so that the caller can show an error. On a
 * stalled connection, a browser would wait for minutes. The download continues, so a later attempt can succeed at once.
 */
export async function importWithTimeout<Code>(code: Promise<Code>): Promise<Code> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('A part of the client takes too long to load')), TIMEOUT_MS);
  });
  try {
    return await Promise.race([code, timeout]);
  } finally {
    clearTimeout(timer);
  }
}
