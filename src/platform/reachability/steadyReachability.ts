import { onReturn } from '../appState/onReturn';
import { listeners } from '../listeners';
import type { Reachability, ReachabilityService } from './types';

const LONGEST_BREAK_MS = 3000;

/** A timer that is later than this was held up because the phone slept. */
const LATE_MS = 1000;

/**
 * In a tunnel or between two networks a connection is often gone for a moment only, and pages and players that gave up
 * at once would throw the viewer out. So a loss is reported after 3 s, and a return at once.
 */
export function steadyReachability(platform: ReachabilityService): ReachabilityService {
  const changes = listeners<Reachability>();
  let reported: Reachability | undefined;
  let loss: { state: Reachability; timer: ReturnType<typeof setTimeout> } | undefined;
  let isFollowing = false;

  const report = (state: Reachability) => {
    clearTimeout(loss?.timer);
    loss = undefined;
    reported = state;
    changes.tell(state);
  };
  const reportLater = (state: Reachability) => {
    clearTimeout(loss?.timer);
    const dueMs = Date.now() + LONGEST_BREAK_MS;
    const onTime = () => {
      // When an iPhone wakes up, it runs overdue timers before it reports that the app is active.
      if (Date.now() > dueMs + LATE_MS) reportLater(state);
      else report(state);
    };
    loss = { state, timer: setTimeout(onTime, LONGEST_BREAK_MS) };
  };
  const follow = (state: Reachability) => {
    // Who starts the client offline is told so at once. Android, though, begins with "unknown" while it is still looking.
    const mayPass = reported ? reported.isConnected !== false : state.type === 'unknown';
    if (state.isConnected !== false || !mayPass) report(state);
    else if (!loss) reportLater(state);
  };

  return {
    async fetch() {
      if (!loss) return reported ?? platform.fetch();
      return new Promise((resolve) => {
        const stop = changes.add((state) => {
          stop();
          resolve(state);
        });
      });
    },
    subscribe(listener) {
      if (!isFollowing) {
        isFollowing = true;
        platform.subscribe(follow);
        // While a phone sleeps, its Wi-Fi may be off and no timer runs. When the user returns, the time would be over at
        // once, although the phone is just connecting again.
        onReturn(() => loss && reportLater(loss.state));
      }
      if (reported) listener(reported);
      return changes.add(listener);
    },
  };
}
