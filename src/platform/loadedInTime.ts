/** Over the slowest connection that one can still watch over, the largest file takes a few seconds. */
const LONGEST_WAIT_MS = 20_000;

/**
 * What an `import()` brings. Browsers fetch it and would wait minutes for a stalled connection: this fails instead, so that
 * the caller can say so. Asked again, it takes what has come since.
 */
export async function loadedInTime<Code>(code: Promise<Code>): Promise<Code> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('A part of the client takes too long to load')), LONGEST_WAIT_MS);
  });
  try {
    return await Promise.race([code, patience]);
  } finally {
    clearTimeout(timer);
  }
}
