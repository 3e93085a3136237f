export interface UncaughtErrors {
  /** Calls `listener` with every error and every promise's rejection that nobody handles, for the rest of the run. */
  listen(listener: (error: unknown) => void): void;
}
