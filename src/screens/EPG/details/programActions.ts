import { MetadataTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import type { GuideProgram } from '../model/gridCells';
import { catchupLink, liveLink } from '../model/playLinks';

/** A programme as details, favourites and the detail page take it: an episode is found through its series. */
export const detailsItemOf = ({ id, channelId, title, series_id }: GuideProgram): ContentMetadata => ({
  id,
  channel_id: channelId,
  title,
  series_id,
  type: series_id ? MetadataTypes.EPISODE : MetadataTypes.OTHER,
});

/** Live while it is on air, afterwards from the beginning; nothing before it starts. */
export function playLinkOf({ id = '', channelId = '', startTime }: GuideProgram, isLive: boolean, nowMs: number) {
  if (startTime > nowMs) return undefined;
  return isLive ? liveLink(channelId) : catchupLink(id);
}
