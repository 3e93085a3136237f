import { appState } from '.';

/** Calls `listener` each time the viewer comes back to the client; the result ends that. */
export const onReturn = (listener: () => void): (() => void) =>
  appState.subscribe((state) => {
    if (state === 'active') listener();
  });
