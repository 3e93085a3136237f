import { useCallback, useRef } from 'react';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { getCurrentRoute, prevNameRef } from 'src/services/navigation/navigation';
import { setCurrentScreen } from './services/screenAnalytics';

/** Follows the navigation: tells the services that watch it, and keeps the name of the route shown before. */
export function useScreenLog() {
  const shownName = useRef<string | undefined>(undefined);
  return useCallback(async () => {
    monitoringAgent.noticeNavigation();
    const name = getCurrentRoute()?.name;
    prevNameRef.current = shownName.current;
    if (name && name !== shownName.current) await setCurrentScreen(name);
    shownName.current = name;
  }, []);
}
