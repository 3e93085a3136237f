import { useState } from 'react';
import { useSelector } from 'react-redux';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import { isTvChannel, isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById, selectContentProvidersById } from 'src/store/stripe/selectors';

/**
 * Returns the logo of an item's channel. If there is none, the result depends on the item. For an on-demand item, it is
 * the logo or the name of the service that offers the item. For a programme, it is the logo that this hook returned
 * last.
 */
export function useProviderLogo(item: ContentMetadata | undefined) {
  const provider = useSelector(selectContentProvidersById(contentProviderIdOf(item, 'own', 'playback')));
  const channelLogo = useSelector(selectChannelLogoById(isTvChannel(item) ? item.id : item?.channel_id));
  const [logoUrl, setLogoUrl] = useState('');
  const found = channelLogo || (isVodData(item) ? provider?.logoUrl || provider?.name || '' : logoUrl);
  if (found !== logoUrl) setLogoUrl(found);
  return { logoUrl: found };
}
