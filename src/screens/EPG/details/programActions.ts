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
 * undefined before the start.
 */
export function playLinkOf({ id = '', channelId = '', startTime }: GuideProgram, isLive: boolean, nowMs: number) {
  if (startTime > nowMs) return undefined;
  return isLive ? liveLink(channelId) : catchupLink(id);
}
