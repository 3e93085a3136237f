import type { NetworkState } from './networkState';

/** Calls the listener with each state from now on, until the function it gives is called. */
export type StateStream = (listener: (state: NetworkState) => void) => () => void;

export const withoutRepeats =
  (source: StateStream): StateStream =>
  (listener) => {
    let last: NetworkState | undefined;
    return source((state) => {
      if (state !== last) {
        last = state;
        listener(state);
      }
    });
  };

export const merged =
  (...sources: StateStream[]): StateStream =>
  (listener) => {
    const stops = sources.map((source) => source(listener));
    return () => {
      for (const stop of stops) stop();
    };
  };

/**
 * Converts one state after the other, so that a slow answer never overtakes a later one. A conversion that fails leaves
 * the state as it was.
 */
export const converted =
  (source: StateStream, convert: (state: NetworkState) => Promise<NetworkState>): StateStream =>
  (listener) => {
    let stopped = false;
    let previous = Promise.resolve();
    const stop = source((state) => {
      previous = previous.then(async () => {
        const answer = stopped ? state : await convert(state).catch(() => state);
        if (!stopped) listener(answer);
      });
    });
    return () => {
      stopped = true;
      stop();
    };
  };
