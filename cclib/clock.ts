export const currentTimeInMilliSeconds = (): number => Date.now();

/**
 * Milliseconds that keep counting evenly when the device's clock is changed. Script engines without `performance` use
 * the device's clock.
 */
export const monotonicMs = (): number => globalThis.performance?.now() ?? Date.now();

/** Starts measuring. The returned function gives the elapsed time as text, for example "12.3ms". */
export const startStopwatch = (): (() => string) => {
  const startMs = monotonicMs();
  return () => `${(monotonicMs() - startMs).toFixed(1)}ms`;
};
