import type { UncaughtErrors } from './types';

export const uncaughtErrors: UncaughtErrors = {
  listen(listener) {
    globalThis.addEventListener?.('error', ({ error }) => {
      // An event without an error is only a warning by the browser, for example about a layout that it finishes one
      // frame later.
      if (error) listener(error);
    });
    globalThis.addEventListener?.('unhandledrejection', ({ reason }) => listener(reason));
  },
};
