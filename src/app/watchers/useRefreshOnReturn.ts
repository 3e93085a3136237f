import { useEffect } from 'react';
import { refreshOutdatedData } from 'src/components/refresh/refreshedData';
import { appState } from 'src/platform/appState';
import { onForeground } from 'src/platform/appState/onForeground';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';

/** Nobody returns to a client that is never left, such as the one on a kitchen's wall. */
const CHECK_OPEN_CLIENT_EVERY_MS = TimeUnit.MINUTES.toMillis(15);

/** Loads outdated data again when the viewer returns to the client, and from time to time while it stays open. */
export function useRefreshOnReturn() {
  useEffect(() => {
    const wait = () =>
      setInterval(() => {
        if (appState.current() === 'active') refresh();
      }, CHECK_OPEN_CLIENT_EVERY_MS);
    let timer = wait();
    const unsubscribe = onForeground(() => {
      // Android runs a timer that was due in the background right after the return, and all data would load twice.
      clearInterval(timer);
      timer = wait();
      refresh();
    });
    return () => {
      unsubscribe();
      clearInterval(timer);
    };
  }, []);
}

function refresh() {
  // On a return, `retryLater` also repeats the requests that have failed earlier. These go first, so that none of them
  // is sent twice.
  setTimeout(async () => {
    await refreshOutdatedData();
    refreshTimes.emit();
  }, 0);
}
