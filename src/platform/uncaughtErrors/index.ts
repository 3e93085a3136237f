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
    // In development, React Native's own tracker shows unhandled rejections on the screen. There can only be one
    // tracker, so ours would replace it.
    if (__DEV__) return;
    (HermesInternal as PromiseTracking | null)?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, error) => listener(error),
      onHandled: () => {},
    });
  },
};
