/**
 * Sends each change once the one before it has ended: of two on their way at once the older may arrive last, and undo what
 * the viewer chose after it.
 */
export function inOrder<Args extends unknown[], Result>(send: (...args: Args) => Promise<Result>) {
  let latest: Promise<unknown> = Promise.resolve();
  return (...args: Args): Promise<Result> => {
    const reply = latest.then(() => send(...args));
    latest = reply.catch(() => {});
    return reply;
  };
}
