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
      // In a release, React Native's own handler ends the app.
      listener(error);
      handle(error, isFatal);
    });
    // There is only one tracker: in development React Native has set its own, which shows rejections on the screen.
    if (__DEV__) return;
    (HermesInternal as PromiseTracking | null)?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, error) => listener(error),
      onHandled: () => {},
    });
  },
};
