import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { isCatchup, isLiveContent } from 'src/services/content/airTimes';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import type { ContentMetadata } from 'src/services/content/types';
import { getDetailPageIntent } from 'src/services/navigation/pageIntents';
import { selectContentProvidersById } from 'src/store/stripe/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { useTrackingWithTimeout } from 'src/tracking/context/useTrackingWithTimeout';
import { SWRVE_PAGE_VIEW, SWRVE_VIDEO_SELECTED } from 'src/tracking/events/eventNames';
import { selectionAttributes } from 'src/tracking/events/selectionAttributes';
import { checkVideoType } from 'src/tracking/events/videoTypes';
import { getNewRelicKey } from 'src/tracking/timing/getNewRelicKey';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';

interface TrackedPage {
  pageTitle?: string;
  displayedItem: ContentMetadata | undefined;
  isSeriesPage: boolean;
  /** The screen from which the page was opened. */
  prevScreen?: string;
  stripeTitle?: string;
}

const PAGE_VIEW_AFTER_MS = 1000;

/** Reports for analytics that the page was viewed, which items it showed, and how long its picture took to load. */
export function useDetailTracking({ pageTitle, displayedItem, isSeriesPage, prevScreen, stripeTitle }: TrackedPage) {
  const track = useTracking();
  const trackLater = useTrackingWithTimeout();
  const provider = useSelector(
    selectContentProvidersById(contentProviderIdOf(displayedItem, 'catchup', 'playback', 'own')),
  );
  const reportedId = useRef<string>(undefined);

  useFocusEffect(
    useCallback(
      () => trackLater(PAGE_VIEW_AFTER_MS, SWRVE_PAGE_VIEW, { page_name: pageTitle }),
      [trackLater, pageTitle],
    ),
  );

  useEffect(() => {
    if (!displayedItem?.air_time_start || !provider || reportedId.current === displayedItem.id) return;
    const isFirst = reportedId.current === undefined;
    reportedId.current = displayedItem.id;
    track(
      SWRVE_VIDEO_SELECTED,
      selectionAttributes(displayedItem, {
        moduleTitle: isFirst ? stripeTitle : '',
        pageTitle: isFirst ? prevScreen : getDetailPageIntent(displayedItem).name,
        contentProvider: provider.name,
      }),
    );
  }, [track, displayedItem, provider, prevScreen, stripeTitle]);

  const endPageTiming = () => {
    if (!displayedItem) return;
    const type = checkVideoType({ isLive: isLiveContent(displayedItem), isCatchup: isCatchup(displayedItem) });
    TimeTrackingService.stopTrackTime(
      EventName.SHOW_DETAIL_PAGE,
      { type, contentType: isSeriesPage ? 'SERIES' : 'MOVIES' },
      getNewRelicKey(type, isSeriesPage),
    );
  };

  return { trackLater, endPageTiming };
}
