interface TickerSubscription {
  unsubscribe(): void;
}

/**
 * Counts 0, 1, 2 … every `periodMs`, the first time at once, though never before `subscribe` has returned: a listener may
 * rely on its subscription. It only ends by unsubscribing.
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
