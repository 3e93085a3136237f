import type { UncaughtErrors } from './types';

interface PromiseTracking {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, error: unknown): void;
    onHandled(): void;
  }): void;
}

export const uncaughtErrors: UncaughtErrors = {
  listen(listener) {
    const handle = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler((error, isFatal) => {
      // The listener is called first, because in a release build React Native's own handler ends the app.
      listener(error);
      handle(error, isFatal);
    });
    // There can only be one tracker of unhandled rejections. In development, React Native's own tracker shows them on
    // the screen, so it must not be replaced.
    if (__DEV__) return;
    (HermesInternal as PromiseTracking | null)?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, error) => listener(error),
      onHandled: () => {},
    });
  },
};
