import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { openDeeplink } from 'src/components/deeplinks/openDeeplink';
import { openExternalUrl } from 'src/components/deeplinks/openExternalUrl';
import type { ContentMetadata } from 'src/services/content/types';
import { ProviderPartnerStatus } from 'src/services/data-manager/partners';
import { selectAppConfig } from 'src/store/config/selectors';
import type { PlaybackOrigin } from 'src/store/player/types';
import type { StoreState } from 'src/store/state';
import { selectChannelById, selectContentProvidersById } from 'src/store/stripe/selectors';
import { selectStatusForPartner } from 'src/store/user/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_VIDEO_PLAYED } from 'src/tracking/events/eventNames';
import { partnerPlayedAttributes, trackPartnerViewed } from './partnerAppEvents';

const VIEWED_AFTER_MS = 1000;

/**
 * Returns a function that opens an item in its partner's app. If the user has not activated the partner's subscription
 * yet, it opens the web page for the activation instead.
 */
export function usePartnerAppPress(item: ContentMetadata, getOrigin: () => PlaybackOrigin) {
  const store = useStore<StoreState>();
  const track = useTracking();
  const provider = useSelector(
    selectContentProvidersById(item.contentProviderId || item.catchupInstance?.contentProviderId),
  );

  return useCallback(() => {
    const state = store.getState();
    const channel = selectChannelById(item.channel_id || item.id)(state);
    const playback = { item, provider, channel, origin: getOrigin() };
    track(SWRVE_VIDEO_PLAYED, partnerPlayedAttributes(playback));
    setTimeout(() => trackPartnerViewed(track, playback, new Date().getHours()), VIEWED_AFTER_MS);

    const status = provider?.partnerId ? selectStatusForPartner(provider.partnerId)(state) : undefined;
    if (status === ProviderPartnerStatus.NOT_ACTIVATED) {
      void openExternalUrl(selectAppConfig(state).thirdPartyActivationUrl ?? '');
    } else {
      const appLink = provider?.appLink ?? '';
      void openDeeplink(item.deepLink?.url ?? '', appLink, appLink);
    }
  }, [store, track, provider, item, getOrigin]);
}
