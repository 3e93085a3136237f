/**
 * Returns a version of `send` that starts each request only when the one before it is done. If two changes were sent at
 * the same time, the older one could arrive last and undo the viewer's newer choice.
 */
export function queued<Args extends unknown[], Result>(send: (...args: Args) => Promise<Result>) {
  let latest: Promise<unknown> = Promise.resolve();
  return (...args: Args): Promise<Result> => {
    const response = latest.then(() => send(...args));
    latest = response.catch(() => {});
    return response;
  };
}
