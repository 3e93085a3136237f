export const currentTimeInMilliSeconds = (): number => Date.now();

/** Immune to a wall clock that is set while a request runs; some script engines offer no such clock. */
export const monotonicMs = (): number => globalThis.performance?.now() ?? Date.now();

/** Starts measuring; the function it gives writes the time elapsed since, with its unit. */
export const startStopwatch = (): (() => string) => {
  const startMs = monotonicMs();
  return () => `${(monotonicMs() - startMs).toFixed(1)}ms`;
};
