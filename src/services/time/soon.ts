/** A start goes on after this time where it can do without the answer. */
const PATIENCE_MS = 5000;

/** What the promise brings within five seconds, or nothing. It fails as the promise does. */
export async function soon<Value>(promise: Promise<Value>): Promise<Value | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), PATIENCE_MS);
  });
  try {
    return await Promise.race([promise, patience]);
  } finally {
    clearTimeout(timer);
  }
}
