export const currentTimeInMilliSeconds = (): number => Date.now();

/**
 * Returns milliseconds for measuring durations. Changing the device's clock doesn't affect them, except in script
 * engines without `performance`.
 */
export const monotonicMs = (): number => globalThis.performance?.now() ?? Date.now();

/** Starts measuring. The returned function gives the elapsed time as text, for example "12.3ms". */
export const startStopwatch = (): (() => string) => {
  const startMs = monotonicMs();
  return () => `${(monotonicMs() - startMs).toFixed(1)}ms`;
};
