/** Runs `callback` once, `waitMs` after the last call of a series and with its arguments. */
export function debounce<Args extends unknown[]>(callback: (...args: Args) => void, waitMs: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const debounced = (...args: Args) => {
    cancel();
    timer = setTimeout(() => callback(...args), waitMs);
  };
  return Object.assign(debounced, { cancel });
}
