import { useCallback } from 'react';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import { isPersonMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { NAVIGATION_BACK, SCREEN } from 'src/services/navigation/screens';
import type { TrackLater } from 'src/tracking/context/useTrackingWithTimeout';
import { SWRVE_VIDEO_SELECTED } from 'src/tracking/events/eventNames';
import { getVideoType } from 'src/tracking/events/selectionAttributes';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import type { StackNavigation } from '../../screenProps';

const FROM = 'Detail page';

interface Origin {
  /** The title of the row, for analytics. */
  sectionTitle?: string;
  /** The screen and the row from which the new page is opened. The new page reports them for analytics. */
  prevScreen?: string;
  stripeTitle?: string;
}

/** Returns a function that opens an item of a row in a new details page above this one. */
export function useOpenDetails(navigation: StackNavigation, trackLater: TrackLater) {
  return useCallback(
    (tile: TileItem, { sectionTitle, prevScreen, stripeTitle }: Origin) => {
      const item = tile as ContentMetadata;
      if (isPersonMetadata(item)) return;
      TimeTrackingService.startTrackTime(EventName.SHOW_DETAIL_PAGE, { from: FROM });
      trackLater(0, SWRVE_VIDEO_SELECTED, {
        asset_id: item.id || item.series_id,
        content_provider: item.contentProviderId,
        genre_of_video: item.genres,
        name_of_video: item.title,
        section_selected_from: sectionTitle ?? '',
        screen_selected_from: FROM,
        video_type: getVideoType(item),
      });
      navigation.push(SCREEN.DETAILS, { item, prevScreen, stripeTitle, customBackRoute: NAVIGATION_BACK });
    },
    [navigation, trackLater],
  );
}
