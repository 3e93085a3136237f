import { appState } from '.';

/** Calls `listener` each time the app comes to the foreground. Returns a function that unsubscribes. */
export const onForeground = (listener: () => void): (() => void) =>
  appState.subscribe((state) => {
    if (state === 'active') listener();
  });
