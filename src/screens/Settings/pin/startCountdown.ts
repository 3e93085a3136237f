interface CountdownHandlers {
  /** Called with the whole seconds that are left, at once and then every second. */
  onSeconds: (seconds: number) => void;
  onEnd: () => void;
}

const SECOND_MS = 1000;

/**
 * Counts down the seconds of a lock. It ends a little early, so that the countdown never shows zero. The returned
 * function stops it.
 */
export function startCountdown(blockedUntilMs: number, { onSeconds, onEnd }: CountdownHandlers): () => void {
  const secondsLeft = () => Math.trunc((blockedUntilMs - Date.now()) / SECOND_MS);
  if (blockedUntilMs <= Date.now()) {
    onEnd();
    return () => {};
  }
  onSeconds(secondsLeft());
  const ticker = setInterval(() => {
    const seconds = secondsLeft();
    if (seconds <= 1) onEnd();
    onSeconds(seconds);
  }, SECOND_MS);
  return () => clearInterval(ticker);
}
