import { useState } from 'react';
import { useSelector } from 'react-redux';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import { isTvChannel, isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById, selectContentProvidersById } from 'src/store/stripe/selectors';

/**
 * Returns the logo for an item: that of its channel, or else that of its service. A service without a logo gives its
 * name instead. For a programme of a channel without a logo, the previous logo stays.
 */
export function useProviderLogo(item: ContentMetadata | undefined) {
  const provider = useSelector(selectContentProvidersById(contentProviderIdOf(item, 'own', 'playback')));
  const channelLogo = useSelector(selectChannelLogoById(isTvChannel(item) ? item.id : item?.channel_id));
  const [logoUrl, setLogoUrl] = useState('');
  const found = channelLogo || (isVodData(item) ? provider?.logoUrl || provider?.name || '' : logoUrl);
  if (found !== logoUrl) setLogoUrl(found);
  return { logoUrl: found };
}
