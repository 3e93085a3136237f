import { useState } from 'react';
import { useSelector } from 'react-redux';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import { isTvChannel, isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById, selectContentProvidersById } from 'src/store/stripe/selectors';

/**
 * The logo that stands for an item: its channel's, else that of its service, or the service's name where it has no logo.
 * A programme of a channel without a logo keeps the logo shown before it.
 */
export function useProviderLogo(item: ContentMetadata | undefined) {
  const provider = useSelector(selectContentProvidersById(contentProviderIdOf(item, 'own', 'playback')));
  const channelLogo = useSelector(selectChannelLogoById(isTvChannel(item) ? item.id : item?.channel_id));
  const [logoUrl, setLogoUrl] = useState('');
  const found = channelLogo || (isVodData(item) ? provider?.logoUrl || provider?.name || '' : logoUrl);
  if (found !== logoUrl) setLogoUrl(found);
  return { logoUrl: found };
}
