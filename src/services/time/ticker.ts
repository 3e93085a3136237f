interface TickerSubscription {
  unsubscribe(): void;
}

/**
 * Calls listeners with 0, 1, 2 … every `periodMs`, until they unsubscribe. The first call comes at once, but only after
 * `subscribe` has returned, so that a listener can already use its subscription.
 */
export function ticker$(periodMs = 1000) {
  return {
    subscribe(onTick: (count: number) => void): TickerSubscription {
      let count = 0;
      let interval: ReturnType<typeof setInterval> | undefined;
      const tick = () => onTick(count++);
      const first = setTimeout(() => {
        interval = setInterval(tick, periodMs);
        tick();
      }, 0);
      return {
        unsubscribe() {
          clearTimeout(first);
          clearInterval(interval);
        },
      };
    },
  };
}
