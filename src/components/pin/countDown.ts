interface CountdownHandlers {
  /** Whole seconds, at first and then once a second. */
  onSeconds: (seconds: number) => void;
  onEnd: () => void;
}

const SECOND_MS = 1000;

/** Counts the seconds of a lock down. Ends a little early, so that nobody looks at a zero. The result stops it. */
export function countDown(blockedUntilMs: number, { onSeconds, onEnd }: CountdownHandlers): () => void {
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
