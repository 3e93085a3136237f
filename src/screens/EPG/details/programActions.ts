import { isAvailable } from 'src/components/playback/isAvailable';
import { hasSource } from 'src/components/playback/playOffers';
import { MetadataTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import type { GuideProgram } from '../model/gridCells';
import { catchupLink, liveLink } from '../model/playLinks';

/**
 * Converts a programme to the item that the details request, the favourites and the details page need. An episode needs
 * the type `EPISODE`, because the back end finds its details through its series.
 */
export const detailsItemOf = ({ id, channelId, title, series_id }: GuideProgram): ContentMetadata => ({
  id,
  channel_id: channelId,
  title,
  series_id,
  type: series_id ? MetadataTypes.EPISODE : MetadataTypes.OTHER,
});

/**
 * Returns the link that plays a programme: live during the broadcast, and from the beginning afterwards. Returns
 * undefined before the start, and for a past programme that can't be watched according to its details. While the details
 * are unknown, there is a link.
 */
export function playLinkOf(
  { id = '', channelId = '', startTime }: GuideProgram,
  isLive: boolean,
  details: ContentMetadata | undefined,
  nowMs: number,
) {
  if (startTime > nowMs) return undefined;
  if (isLive) return liveLink(channelId);
  // If the programme's series doesn't list it, its details contain no more than the guide, not even its times.
  const isKnown = details?.id === id && !!details.air_time_end;
  return isKnown && !(hasSource(details, nowMs) && isAvailable(details, [], nowMs)) ? undefined : catchupLink(id);
}
