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
 * Converts the states one after the other, so that a slow conversion can't emit after a newer one. If a conversion
 * fails, the original state is emitted.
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
