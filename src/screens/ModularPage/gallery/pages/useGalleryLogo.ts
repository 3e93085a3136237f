import { useSelector } from 'react-redux';
import { isTvChannel } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { selectChannelLogoById, selectContentProvidersById } from 'src/store/stripe/selectors';

/** Returns the logo of a channel, or that of a content provider whose `showLogo` is set. */
export function useGalleryLogo(item: ContentMetadata): string | undefined {
  const channelLogo = useSelector(selectChannelLogoById(item.channel_id));
  const provider = useSelector(selectContentProvidersById(item.contentProviderId));
  if (isTvChannel(item)) return channelLogo || undefined;
  return provider?.showLogo ? provider.logoUrl : undefined;
}
