import { useSelector } from 'react-redux';
import { isVodData } from 'src/services/content/typeGuards';
import { selectChannelLogoById, selectContentProvidersById } from 'src/store/stripe/selectors';
import { type TileItem, tileFields } from './tileItem';

/** Returns the configured logo of an editorial item, or else the logo of the channel or content provider. */
export function useTileLogo(item: TileItem, needsLogo: boolean): string | undefined {
  const { style, channel_id, contentProviderId } = tileFields(item);
  const channelLogo = useSelector(selectChannelLogoById(channel_id));
  const provider = useSelector(selectContentProvidersById(needsLogo || !isVodData(item) ? contentProviderId : ''));
  if (style?.logo) return style.logo;
  return needsLogo ? channelLogo || provider?.logoUrl : undefined;
}
