import { useCallback, useRef } from 'react';
import { setCurrentScreen } from 'src/app/watchers/screenAnalytics';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { getCurrentRoute, prevNameRef } from 'src/services/navigation/navigation';

/** Reports each navigation to monitoring and analytics, and remembers the previous route's name. */
export function useScreenLog() {
  const shownName = useRef<string | undefined>(undefined);
  return useCallback(async () => {
    const name = getCurrentRoute()?.name;
    monitoringAgent.noticeNavigation(name);
    prevNameRef.current = shownName.current;
    if (name && name !== shownName.current) await setCurrentScreen(name);
    shownName.current = name;
  }, []);
}
