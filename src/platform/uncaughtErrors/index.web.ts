import type { UncaughtErrors } from './types';

export const uncaughtErrors: UncaughtErrors = {
  listen(listener) {
    globalThis.addEventListener?.('error', ({ error }) => {
      // Without an error this is a browser's remark, as on a layout that it finishes one frame later.
      if (error) listener(error);
    });
    globalThis.addEventListener?.('unhandledrejection', ({ reason }) => listener(reason));
  },
};
