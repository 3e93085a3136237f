const DOUBLE_PRESS_MS = 1000;

/**
 * Returns a version of `open` that ignores the second press of a double press, which would open the address in another
 * tab.
 */
export function openOnce(open: (url: string) => Promise<void>) {
  let latest: { url: string; pressedMs: number; opening: Promise<void> } | undefined;
  return (url: string): Promise<void> => {
    const nowMs = Date.now();
    if (latest?.url === url && nowMs - latest.pressedMs < DOUBLE_PRESS_MS) return latest.opening;
    latest = { url, pressedMs: nowMs, opening: open(url) };
    return latest.opening;
  };
}
