import type { NetworkState } from './networkState';

/** Calls the listener with each new state. The returned function ends the subscription. */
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
 * Converts each state with an asynchronous function. The next conversion waits for the previous one, so the results
 * have the order of the states. If a conversion fails, the original state is emitted.
 */
export const converted =
  (source: StateStream, convert: (state: NetworkState) => Promise<NetworkState>): StateStream =>
  (listener) => {
    let stopped = false;
    let previous = Promise.resolve();
    const stop = source((state) => {
      previous = previous.then(async () => {
        const result = stopped ? state : await convert(state).catch(() => state);
        if (!stopped) listener(result);
      });
    });
    return () => {
      stopped = true;
      stop();
    };
  };
