import { useCallback, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { isCatchup, isLive } from 'src/services/content/airTimes';
import { PlaybackTypes } from 'src/services/content/enumerations';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';
import { getCurrentRoute } from 'src/services/navigation/navigation';
import { showPlayer } from 'src/store/player/actions';
import { selectPlayerConfig } from 'src/store/player/selectors';
import type { PlaybackOrigin } from 'src/store/player/types';
import { selectAgeLimit } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectChannelById, selectPurchasedContent } from 'src/store/stripe/selectors';
import { selectIfGeoblocked, selectUserData } from 'src/store/user/selectors';
import { useNewRelicContentData } from 'src/tracking/monitoring/useNewRelicContentData';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { isAgeAllowed } from './getBlockReason';
import { isAvailable } from './isAvailable';
import { playOffers } from './playOffers';
import { usePartnerAppPress } from './usePartnerAppPress';

interface ButtonPressInput {
  item: ContentMetadata;
  /** Makes the watch button do nothing. */
  disabled?: boolean;
  /**
   * The screen and the row from which the user came, for analytics. By default, they are taken from the parameters of
   * the current route.
   */
  prevScreen?: string;
  stripeTitle?: string;
  /** The position to resume at, in seconds. */
  bookmark?: number;
  handleShowLoginDialog: (show: true) => void;
  /** Attributes of the item that are added to error reports. */
  contentData?: object;
  seasonsData?: SeriesDetails;
}

/**
 * Returns the press handlers of an item's play buttons. A handler is undefined if its button doesn't apply to the item.
 * For an item above the user's age limit, all of them are undefined.
 */
export function useDetailPageButtonPressCallbacks({
  item,
  disabled,
  prevScreen,
  stripeTitle,
  bookmark,
  handleShowLoginDialog,
  contentData,
  seasonsData,
}: ButtonPressInput) {
  const store = useStore<StoreState>();
  const ageLimit = useSelector(selectAgeLimit);
  const channel = useSelector(selectChannelById(item.channel_id || item.id));
  const { newRelicContentData } = useNewRelicContentData(item);
  const [isOutsideOfAvailabilityWindow, setIsOutsideOfAvailabilityWindow] = useState(false);

  const getOrigin = useCallback((): PlaybackOrigin => {
    const params = getCurrentRoute()?.params;
    return { playedFrom: prevScreen || params?.prevScreen, stripeName: stripeTitle || params?.stripeTitle };
  }, [prevScreen, stripeTitle]);

  const handleWatchPress = useCallback(() => {
    if (disabled) return;
    const state = store.getState();
    if (selectIfGeoblocked(state) || !selectUserData(state)) {
      handleShowLoginDialog(true);
      return;
    }
    const isPlayable = isAvailable(item, selectPurchasedContent(state), Date.now());
    setIsOutsideOfAvailabilityWindow(!isPlayable);
    if (!isPlayable) return;
    startPlayTiming(item);
    store.dispatch(
      showPlayer({
        videoItem: item,
        playbackType: PlaybackTypes.movie,
        swrveData: getOrigin(),
        bookmark,
        seasonsData: seasonsData ?? selectPlayerConfig(state).seasonsData,
      }),
    );
  }, [store, item, disabled, bookmark, seasonsData, getOrigin, handleShowLoginDialog]);

  const handleTrailerPress = useCallback(() => {
    const playbackType = PlaybackTypes.trailer;
    store.dispatch(showPlayer({ videoItem: item, playbackType, swrveData: getOrigin(), bookmark }));
  }, [store, item, bookmark, getOrigin]);

  const openPartnerApp = usePartnerAppPress(item, getOrigin);
  const on3rdPartySeriesPress = useCallback(() => {
    if (selectUserData(store.getState())) openPartnerApp();
    else handleShowLoginDialog(true);
  }, [store, openPartnerApp, handleShowLoginDialog]);

  const offers = playOffers(item, channel, Date.now());
  const isAllowed = isAgeAllowed(item, ageLimit);
  const hasOwnContentData = !!contentData && Object.keys(contentData).length > 0;
  return {
    handleWatchPress: isAllowed && offers.watch ? handleWatchPress : undefined,
    handleTrailerPress: isAllowed && offers.trailer ? handleTrailerPress : undefined,
    on3rdPartySeriesPress: isAllowed && offers.partnerApp ? on3rdPartySeriesPress : undefined,
    isOutsideOfAvailabilityWindow,
    setIsOutsideOfAvailabilityWindow,
    contentData: hasOwnContentData ? contentData : newRelicContentData,
  };
}

/**
 * Starts to measure how long the user waits for the first picture. The player ends the measurement when that picture
 * appears.
 */
function startPlayTiming(item: ContentMetadata) {
  const start = (type: string, key: NewRelicKPIKeys) =>
    TimeTrackingService.startTrackTime(EventName.PLAY, { type, info: 'From Detail Page' }, key);
  if (isLive(item)) start('LIVE OTT', NewRelicKPIKeys.PLAY_LIVE_OTT_FROM_DETAIL_PAGE);
  else if (isCatchup(item)) start('CATCHUP', NewRelicKPIKeys.PLAY_CATCHUP_FROM_DETAIL_PAGE);
  else start('VOD', NewRelicKPIKeys.PLAY_VOD_FROM_DETAIL_PAGE);
}
