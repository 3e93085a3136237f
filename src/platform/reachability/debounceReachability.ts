import { onForeground } from '../appState/onForeground';
import { createEmitter } from '../createEmitter';
import type { Reachability, ReachabilityService } from './types';

const OFFLINE_DELAY_MS = 3000;

/** If a timer runs later than planned by more than this, the phone was asleep. */
const LATE_MS = 1000;

/**
 * Reports a lost connection after three seconds, and a restored one at once. In a tunnel or between two networks, a
 * connection is often lost for a moment only. Pages and the player must not give up because of that.
 */
export function debounceReachability(platform: ReachabilityService): ReachabilityService {
  const changes = createEmitter<Reachability>();
  let reported: Reachability | undefined;
  let loss: { state: Reachability; timer: ReturnType<typeof setTimeout> } | undefined;
  let isSubscribed = false;

  const report = (state: Reachability) => {
    clearTimeout(loss?.timer);
    loss = undefined;
    reported = state;
    changes.emit(state);
  };
  const reportLater = (state: Reachability) => {
    clearTimeout(loss?.timer);
    const dueMs = Date.now() + OFFLINE_DELAY_MS;
    const onTime = () => {
      // A timer that runs this late means that the phone was asleep. The phone then gets another three seconds to
      // connect. The call of `onForeground` below isn't enough for that: an iPhone runs overdue timers before it reports
      // that the app is active.
      if (Date.now() > dueMs + LATE_MS) reportLater(state);
      else report(state);
    };
    loss = { state, timer: setTimeout(onTime, OFFLINE_DELAY_MS) };
  };
  const onChange = (state: Reachability) => {
    // Whether the loss may soon be over. We then wait before we report it. This is the case if the device was connected
    // before, and for Android's first report: its type is "unknown" while Android is still looking for a network.
    const mayPass = reported ? reported.isConnected !== false : state.type === 'unknown';
    if (state.isConnected !== false || !mayPass) report(state);
    else if (!loss) reportLater(state);
  };

  return {
    async fetch() {
      if (!loss) return reported ?? platform.fetch();
      return new Promise((resolve) => {
        const stop = changes.subscribe((state) => {
          stop();
          resolve(state);
        });
      });
    },
    subscribe(listener) {
      if (!isSubscribed) {
        isSubscribed = true;
        platform.subscribe(onChange);
        // While a phone sleeps, its Wi-Fi may be off and no timer runs. When the user returns, the timer would run out
        // at once, although the phone is just connecting again. So the three seconds begin anew.
        onForeground(() => loss && reportLater(loss.state));
      }
      if (reported) listener(reported);
      return changes.subscribe(listener);
    },
  };
}
