import { useState } from 'react';
import { useSelector } from 'react-redux';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import { isTvChannel, isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById, selectContentProvidersById } from 'src/store/stripe/selectors';

/**
 * Returns the logo of an item's channel, or else the logo or the name of the service that offers the item. For a
 * programme whose channel has no logo, the previous logo stays.
 */
export function useProviderLogo(item: ContentMetadata | undefined) {
  const provider = useSelector(selectContentProvidersById(contentProviderIdOf(item, 'own', 'playback')));
  const channelLogo = useSelector(selectChannelLogoById(isTvChannel(item) ? item.id : item?.channel_id));
  const [logoUrl, setLogoUrl] = useState('');
  const found = channelLogo || (isVodData(item) ? provider?.logoUrl || provider?.name || '' : logoUrl);
  if (found !== logoUrl) setLogoUrl(found);
  return { logoUrl: found };
}
