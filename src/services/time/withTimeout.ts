/** The longest time that a start waits for a response that it can do without. */
const TIMEOUT_MS = 5000;

/**
 * The result of the promise, or undefined if it takes longer than five seconds. Rejects if the promise rejects in that
 * time.
 */
export async function withTimeout<Value>(promise: Promise<Value>): Promise<Value | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), TIMEOUT_MS);
  });
  try {
    return await Promise.race([promise, timeout]);
  } finally {
    clearTimeout(timer);
  }
}
