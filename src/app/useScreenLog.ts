import { useCallback, useRef } from 'react';
import { setCurrentScreen } from 'src/app/watchers/screenAnalytics';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { getCurrentRoute, prevNameRef } from 'src/services/navigation/navigation';

/** Reports each navigation to monitoring and analytics, and remembers the previous route's name. */
export function useScreenLog() {
  const shown = useRef<ReturnType<typeof getCurrentRoute>>(undefined);
  return useCallback(async () => {
    const route = getCurrentRoute();
    monitoringAgent.noticeNavigation(route?.name);
    // Only a page below has changed, as the details page does when the player begins the next episode.
    if (route === shown.current) return;
    prevNameRef.current = shown.current?.name;
    if (route && route.name !== shown.current?.name) await setCurrentScreen(route.name);
    shown.current = route;
  }, []);
}
