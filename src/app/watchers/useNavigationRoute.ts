import { useEffect, useRef } from 'react';
import type { navigationRef as NavigationRef } from 'src/services/navigation/navigation';
import type { RouteParams } from 'src/services/navigation/screens';
import { useTrackingWithTimeout } from 'src/tracking/context/useTrackingWithTimeout';
import { SWRVE_PAGE_VIEW } from 'src/tracking/events/eventNames';
import { setCurrentScreen } from './screenAnalytics';

/** A page that the user leaves sooner doesn't count as viewed. */
const PAGE_VIEW_AFTER_MS = 1000;

/** Reports the pages and screens that users open. */
export function useNavigationRoute(navigationRef: typeof NavigationRef) {
  const trackLater = useTrackingWithTimeout();
  const lastName = useRef<string | undefined>(undefined);

  useEffect(
    () =>
      navigationRef.addListener('state', async () => {
        if (!navigationRef.isReady()) return;
        const route = navigationRef.getCurrentRoute();
        const page_name = pageName(route?.params);
        if (page_name) trackLater(PAGE_VIEW_AFTER_MS, SWRVE_PAGE_VIEW, { page_name });
        if (route?.name && route.name !== lastName.current) await setCurrentScreen(route.name);
        lastName.current = route?.name;
      }),
    [navigationRef, trackLater],
  );
}

const pageName = (params: RouteParams = {}): string | undefined =>
  params.title || params.name || params.moduleConfig?.title;
