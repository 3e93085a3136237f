export interface UncaughtErrors {
  /** Calls `listener` with every uncaught error and every unhandled promise rejection, for the rest of the run. */
  listen(listener: (error: unknown) => void): void;
}
