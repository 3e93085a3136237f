/**
 * Returns a function that calls `callback` only once for a series of calls: `waitMs` after the last one, and with its
 * arguments.
 */
export function debounce<Args extends unknown[]>(callback: (...args: Args) => void, waitMs: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const debounced = (...args: Args) => {
    cancel();
    timer = setTimeout(() => callback(...args), waitMs);
  };
  return Object.assign(debounced, { cancel });
}
